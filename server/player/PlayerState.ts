import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import type { CharacterRecord, EquipmentPart, GemPart, Keyed } from '#main/player/records';

/** A player's stored state on one server. Each family adds its fields from its own module. */
export interface PlayerState {
  account: string;
  /**
   * Equipped pieces and socketed gems are stored once, in `equipments` and `gems`, and list their own
   * positions.
   */
  character: Omit<CharacterRecord, 'equipment' | 'gem'> & {
    equipment: Omit<EquipmentPart, 'equipmentPlan'>;
    gem: Omit<GemPart, 'gemPlan'>;
  };
  /** Start times of the day and the week that the counters belong to. */
  day: number;
  week: number;
  /** The season number the record has reached, by season name. */
  seasons: Keyed<number>;
  /** Names of the migrations that are done or not needed. */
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

/** Returns the full player record in the client's format. */
export function characterOf(player: PlayerState): CharacterRecord {
  return { ...player.character, equipment: equipmentPart(player), gem: gemPart(player) };
}
