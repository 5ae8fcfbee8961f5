/*
 * Decides at which campaign level each plan opens and refuses requests for a plan that is unknown
 * or still locked.
 */
import { PLANS } from '#main/player/equipment/EquipConst';
import type { World } from '#server/commands/command';
import { demandLevel } from '#server/player/guards';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';

/** Returns the campaign level that unlocks a plan (a loadout of equipment and gems). */
export function planOpens({ tables }: World, planId: number): number {
  if (planId === 2) return tables.setting('Equipment_plan2_open', 17);
  return planId === 3 ? tables.setting('Equipment_plan3_open', 20) : 0;
}

export function demandPlan(player: PlayerState, world: World, planId: number): void {
  // This check has to come first: planOpens returns 0 for an unknown id just as for plan 1.
  demand(PLANS.includes(planId), ReplyCode.Locked, `There is no plan ${planId}`);
  demandLevel({ player }, planOpens(world, planId));
}
