// The kinds of an early design of trigger rules. Their first digit tells the family: 1 for conditions, 2 for
// effects, 3 for targets.

export enum EmConditionTypes {
  Invalid = 0,
  HP = 1001,
  Damage,
  Distance,
  InDebuff,
  CastSkill,
}

export enum EmComparisonConditions {
  Equal,
  GreaterThan,
  GreaterThanOrEqual,
  LessThan,
  LessThanOrEqual,
}

export enum EmEffectTypes {
  Invalid = 0,
  HP = 2001,
  Damage,
  CD,
  DamageRange,
  RepelledDistance,
}

export enum EmTargetType {
  Invalid = 0,
  Skill = 3001,
  Effect,
  Enemy,
}

export enum EmTargetSkillType {
  Invalid,
  All,
  Series,
  Specified,
}

export enum EmTargetEffectType {
  Invalid,
  Explode,
}

export enum EmTargetEnemyType {
  Invalid,
  Normal,
  Elite,
  Boss,
  All,
}

export enum ValueType {
  Number,
  Percentage,
}
