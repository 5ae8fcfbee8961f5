import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import type { CharacterRecord, EquipmentPart, GemPart, Keyed } from '#main/player/records';

/** What a player has on one server, as it is stored. Each family adds its parts to it in its own module. */
export interface PlayerState {
  account: string;
  /** Worn pieces and inlaid gems stand once, in `equipments` and `gems`, and name their places themselves. */
  character: Omit<CharacterRecord, 'equipment' | 'gem'> & {
    equipment: Omit<EquipmentPart, 'equipmentPlan'>;
    gem: Omit<GemPart, 'gemPlan'>;
  };
  /** The starts of the day and the week that the counters belong to. */
  day: number;
  week: number;
  /** By name, the number of the season that the record has reached. */
  seasons: Keyed<number>;
  /** The names of the migrations that the record needs no more. */
  migrated: string[];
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
