/** The numbers of one skill in an early design of the skills. */
export class SkillAttribute {
  constructor(
    readonly damage: number,
    /** The damage of a lasting effect. */
    readonly continuousDamage: number,
    /** The damage in the area. */
    readonly rangeDamageValue: number,
    /** How many targets a projectile passes through. */
    readonly penetrationCount: number,
    readonly damageRangeRadius: number,
    readonly damageCount: number,
    readonly damageInterval: number,
    /** How often it bounces to another target. */
    readonly catapult: number,
    readonly maxCD: number,
    /** The time until it is ready. */
    readonly curCD: number,
  ) {}
}
