import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import type { SettingNames } from '#main/tables/store/Tables';

/** By task type, the setting with the level that opens what the task asks for. The other types can always be done. */
const gates: Readonly<Record<number, SettingNames['unlocks'] | undefined>> = {
  1: 'GemBox_Unlocking',
  3: 'Gem_System_Unlock',
  6: 'Abyss_Open_Levels',
  9: 'Patrol_hour_Unlock',
  11: 'Patrol_hour_Unlock',
  14: 'phatom_open',
  15: 'TeamRaid_unlock',
  17: 'Shop_Unlock',
  709: 'SweepingUp_Unlock',
  710: 'GemBox_Unlocking',
  712: 'GemBox_Unlocking',
  714: 'Abyss_Open_Levels',
  719: 'Gem_System_Unlock',
};

export function isTaskOpen({ taskType }: { taskType: number }): boolean {
  const gate = gates[taskType];
  return !gate || hasPassed(systemConfigs[gate]);
}
