import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Morv } from '#main/player/Morv';

/** Returns the piece in a slot of the current plan, or of the plan of the player being viewed. */
export function wornPiece(slot: number, other = false): EquipBackpack | undefined {
  const { gemSystem, hEquipSystem } = Morv;
  const planId = Number(other ? gemSystem.tmpPlanIdOther : gemSystem.tmpPlanId);
  return hEquipSystem.getWearEquipByType(planId, slot, other) ?? undefined;
}
