/*
 * Supplies the tornado skill's base values from its table row and the additions that cards make to
 * them. Damage depends on the bullet type: main tornadoes, little ones and electric shocks each
 * draw on a different card, and the other types get nothing.
 */
import type { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel, scaled } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';

/** Whether the hero casts this type; most cards act only on those. */
export const isMainTornado = (type: EmBulletType): boolean =>
  type === EmBulletType.Tornado || type === EmBulletType.LightningTornado;

export class CSTornadoModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    const { range, damageCount, damageInterval } = this._skillExcelData00;
    this._continuousDamage = this._baseAttack;
    this._damageRangeRadius = range;
    this._damageCount = damageCount;
    this._damageInterval = damageInterval;
  }

  override getCardDamageAddition(type: EmBulletType): number {
    if (isMainTornado(type)) return this.cardSum(1, Card.Card266);
    if (type === EmBulletType.LittleTornado) return this.cardShareAddition(1, Card.Card161);
    if (type === EmBulletType.ElectricShock) return this.cardShareAddition(2, Card.Card151);
    return 0;
  }

  override getCardMoveSpeedAddition(): number {
    return this.cardSum(1, Card.Card265);
  }

  override getCardBulletCountAddition(type: EmBulletType): number {
    // castOnceSkill takes one off the resulting count, so the number launched isn't the count
    // itself.
    return isMainTornado(type) ? this.cardSum(1, Card.Card269) : 0;
  }

  /** Triggers don't strengthen this skill's pull. */
  override calcTractionForce(_type: EmBulletType, _debuff: Debuff, force: number): number {
    const byUpgrade = this.getSkillUpgradeEffect(Effect.Effect14902)?.attr1 ?? 0;
    // Card and upgrade are summed before scaling, so they add up instead of multiplying: 200 and
    // 100 scale the force by 300. A missing upgrade counts as 0.
    return scaled(force, this.cardSum(1, Card.Card267) + byUpgrade);
  }
}
