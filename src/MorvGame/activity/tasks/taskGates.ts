import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import type { SettingNames } from '#main/tables/store/Tables';

/** By task type, the setting with the level that opens what the task asks for. The other types can always be done. */
const gates: Readonly<Record<number, SettingNames['unlocks'] | undefined>> = {
  1: 'GemBox_Unlocking', // Open shop chests
  3: 'Gem_System_Unlock', // Combine gems
  6: 'Abyss_Open_Levels', // Enter the Abyss
  9: 'Patrol_hour_Unlock', // Collect patrol rewards
  11: 'Patrol_hour_Unlock', // Use Quick Sweep
  14: 'phatom_open', // Fight in the Sealed Land
  15: 'TeamRaid_unlock', // Finish team raids
  17: 'Shop_Unlock', // Buy in the Resource Store
  709: 'SweepingUp_Unlock', // Sweep stages
  710: 'GemBox_Unlocking', // Draw gear from chests
  712: 'GemBox_Unlocking', // Draw gems from chests
  714: 'Abyss_Open_Levels', // Reach a floor of the Abyss
  719: 'Gem_System_Unlock', // Socket gems
};

export function isTaskOpen({ taskType }: { taskType: number }): boolean {
  const gate = gates[taskType];
  return !gate || hasPassed(systemConfigs[gate]);
}
