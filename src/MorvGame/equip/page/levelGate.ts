import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';

export function hasCleared(level: number | string | undefined): boolean {
  return highestPassedLevel() >= Number(level ?? 0);
}

/** Returns whether the level is cleared. If it isn't, tells the player which level unlocks the feature. */
export function passesGate(level: number | string | undefined): boolean {
  if (hasCleared(level)) return true;
  Core.gui.toast(textByKey('morv_common_tips_25', level));
  return false;
}

/** Tells the player the unlock level that a setting names. */
export function toastUnlockLevel(setting: string): void {
  Core.gui.toast(textByKey('morv_common_tips_25', ExcelMConfig.Inst.getInteger(setting)));
}

export function planUnlockLevel(plan: number): number {
  const { Equipment_plan2_open, Equipment_plan3_open } = systemConfigs;
  return Number({ 2: Equipment_plan2_open, 3: Equipment_plan3_open }[plan] ?? 0);
}
