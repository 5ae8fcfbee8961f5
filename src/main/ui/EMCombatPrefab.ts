/** Effects that an enemy carries while a state lasts. */
export enum EMCombatPrefab {
  DebuffFrozen = 'prefab/combat/debuff/Freeze',
  DebuffShield = 'prefab/combat/effect/Shield',
  DebuffDeepFreeze = 'prefab/combat/effect/DeepFreeze',
  DebuffBloodReturning = 'prefab/combat/effect/BloodReturning',
}
