import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import type {
  CharacterRecord,
  EquipmentPart,
  EquipmentRecord,
  GemPart,
  GemRecord,
  Keyed,
  MailRecord,
} from '#main/player/records';
import type { PieceNature } from '#server/player/pieces';
import type { SocialPart } from '#server/player/social';
import type { Stack } from '#server/StaticTables';

/** What a player has on one server, as it lies on the disk. New features add their own part here. */
export interface PlayerState {
  account: string;
  /** Worn pieces and inlaid gems stand once, in `equipments` and `gems`, and name their places themselves. */
  character: Omit<CharacterRecord, 'equipment' | 'gem'> & {
    equipment: Omit<EquipmentPart, 'equipmentPlan'>;
    gem: Omit<GemPart, 'gemPlan'>;
  };
  /** By uid. */
  equipments: Keyed<EquipmentRecord>;
  gems: Keyed<GemRecord>;
  /** Counts the uids given to pieces. */
  pieceNumber: number;
  /** Rolled lines that wait to be kept or left. */
  washedPiece?: PieceNature & { uid: string };
  /** The gem rolled for a gem, likewise. */
  washedGem?: { uid: string; result: string };
  mails: MailRecord[];
  social: SocialPart;
  /** The start of the day that the daily counters belong to. */
  day: number;
  /** The layer at which the abyss run under way began, 0 without one. */
  abyssFrom: number;
  /** What the last won battle gave, until an ad has doubled it. */
  doubleable: Stack[];
  usedCodes: string[];
}

export function equipmentPart({ character, equipments }: PlayerState): EquipmentPart {
  const equipmentPlan: EquipmentPart['equipmentPlan'] = {};
  for (const plan of PLANS) equipmentPlan[plan] = Object.fromEntries(EQUIP_SLOTS.map((slot) => [slot, {}]));
  for (const piece of Object.values(equipments)) {
    for (const { planId, type } of Object.values(piece.planList)) equipmentPlan[planId][type] = piece;
  }
  return { ...character.equipment, equipmentPlan };
}

export function gemPart({ character, gems }: PlayerState): GemPart {
  const gemPlan: GemPart['gemPlan'] = {};
  for (const plan of PLANS) gemPlan[plan] = Object.fromEntries(EQUIP_SLOTS.map((slot) => [slot, {}]));
  for (const gem of Object.values(gems)) {
    for (const { planId, type, slotId } of Object.values(gem.planList)) gemPlan[planId][type][slotId] = gem;
  }
  return { ...character.gem, gemPlan };
}

/** The whole player as clients know it. */
export function characterOf(player: PlayerState): CharacterRecord {
  return { ...player.character, equipment: equipmentPart(player), gem: gemPart(player) };
}
