import { qualityUpWaits, upgradeWaits, washWaits } from '#game/city/common/equipBadges';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';

/** What a player can do to a slot; also the tabs of the upgrade panel. */
export enum ESlotAction {
  Upgrade = 1,
  Wash = 2,
  Quality = 3,
}

/** Whether the slot deserves a badge for this action. */
export function slotWaits(slot: number, action: number): boolean {
  if (action === ESlotAction.Upgrade) return upgradeWaits(slot);
  if (action === ESlotAction.Wash) return washWaits(slot);
  return action === ESlotAction.Quality && qualityUpWaits(slot);
}

export const anySlotWaits = (action: ESlotAction): boolean =>
  EQUIP_SLOTS.some((slot) => slotWaits(slot, action));
