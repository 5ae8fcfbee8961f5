import { Core } from '#main/core/Core';

/**
 * Storage keys for the battle state needed to resume after a restart. They share a prefix, by which `StorageManager`
 * protects them from the player's older tabs.
 */
export const combatKeys = [
  'CombatLevel',
  'CombatType',
  'CombatSkills',
  'CombatCards',
  'CombatWave',
  'CombatPipeCount',
  'CombatHP',
  'CombatHPMax',
  'CombatShield',
  'CombatDefensiveWallNumberOfAttacks',
  'CombatDuration',
  'CombatProgress',
  'CombatACLayer',
  'CombatACNewRecord',
  'CombatTally',
  'CombatEnemies',
  'CombatAffixShow',
  'CombatSNL',
  'CombatCSTC',
  'CombatTCSC',
  'CombatCTCSC',
  'CombatInBattle',
  'CombatAdWatchCount',
  'CombatAdWatchCount2',
  'CombatSendingTroopsState',
  'CombatWallSkill',
  'CombatSkinSkill',
  'CombatSkinSkillPause',
  'CombatSkinSkillNow',
  'CombatStarting',
  'CombatPicksOwed',
  'CombatPickOffer',
  'CombatWheelOwed',
  'CombatWheelOffer',
  'CombatWheelWins',
  'CombatChestWave',
  'CombatChestOwed',
  'CombatChestOffer',
  'CombatAbyssOffer',
  'CombatPayments',
  'CombatBossWave',
  'CombatResult',
  'CombatRaidBosses',
] as const satisfies readonly `Combat${string}`[];

/** Forgets the stored battle, so that it can't be resumed. */
export function clearCombatKeys(): void {
  for (const key of combatKeys) Core.storage.remove(key);
}
