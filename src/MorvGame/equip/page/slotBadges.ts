import { qualityUpWaits, upgradeWaits, washWaits } from '#game/city/common/equipBadges';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';

/** What a player can do to a slot; also the tabs of the upgrade panel. */
export enum ESlotAction {
  Upgrade = 1,
  Wash = 2,
  Quality = 3,
}

const checks: Readonly<Record<number, ((slot: number) => boolean) | undefined>> = {
  [ESlotAction.Upgrade]: upgradeWaits,
  [ESlotAction.Wash]: washWaits,
  [ESlotAction.Quality]: qualityUpWaits,
};

/** Whether the slot deserves a badge for this action. */
export function slotWaits(slot: number, action: number): boolean {
  return !!checks[action]?.(slot);
}

export const anySlotWaits = (action: ESlotAction): boolean =>
  EQUIP_SLOTS.some((slot) => slotWaits(slot, action));
