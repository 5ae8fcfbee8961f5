import { systemConfigs } from '#main/tables/initConfig';

/** Returns the campaign level that opens an equipment plan. A plan without a level is open. */
export function planUnlockLevel(plan: number): number {
  const { Equipment_plan2_open, Equipment_plan3_open } = systemConfigs;
  return Number({ 2: Equipment_plan2_open, 3: Equipment_plan3_open }[plan] ?? 0);
}
