/** The kinds of timed state. Each comment says what the record's `value` holds. */
export enum EmStateType {
  None = 0,
  Burning = 401,
  /** The knock-back distance. */
  Repel = 402,
  /** The number of stacks. */
  Frostbite = 404,
  /** The id of the skill that caused it. */
  Paralysis = 405,
  /** The fraction of speed lost. */
  ReduceSpeed = 406,
  Vertigo = 407,
  Thumping = 408,
  Crushing = 409,
  Frozen = 410,
  Barrier = 411,
  /** Extra damage taken, per mille. */
  IncreasedDamage = 412,
  /** The fraction of damage ignored for each stack. */
  DamageReduction = 413,
  /** Extra damage taken, per mille, while the record's `condition` holds. */
  IncreasedDamageByCondition = 414,
  /** The fraction of speed gained. */
  SpeedUp = 415,
  /** The fraction of maximum HP healed by each tick. */
  ContinuousRecovery01 = 416,
  /** Heals like `ContinuousRecovery01`, but never expires. */
  ContinuousRecovery02 = 417,
  /** Only keeps the healing effect visible. */
  ContinuousRecovery03 = 418,
  Stillness = 419,
  /** The hits that it still absorbs. */
  Shield = 420,
  ImmuneToNegativeStates = 421,
  ImmunityToDamage = 422,
  /** The speed of the pull towards `valVec3`. The next walk step removes the record. */
  beingPulled = 423,
  beingFrozen = 424,
  DeepFreeze = 425,
  /** Healing lost, per mille. */
  ReducedHealingAmount = 426,
  /** The fraction of its damage to the wall that the enemy loses. */
  Weak = 427,
  /** The percent of maximum HP added to each tick of a burn, at most `value2` unless that is 0. */
  BurnMark = 428,
}
