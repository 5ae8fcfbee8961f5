/** Effects shown on an enemy while a status is active. */
export enum EMCombatPrefab {
  DebuffFrozen = 'prefab/combat/debuff/Freeze',
  DebuffShield = 'prefab/combat/effect/Shield',
  DebuffDeepFreeze = 'prefab/combat/effect/DeepFreeze',
  DebuffBloodReturning = 'prefab/combat/effect/BloodReturning',
}
