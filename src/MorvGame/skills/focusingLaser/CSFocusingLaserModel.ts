/*
 * Supplies the numbers behind the beam skill: attack, tick count and tick interval as base values,
 * then range, damage rates and card bonuses on request. This class stores no totals for upgrades
 * or cards, but works them out at each call.
 */
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';

const SKIN_DAMAGE_RATE = 0.5;

export class CSFocusingLaserModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._continuousDamage = this._baseAttack;
    this._damageCount = this._skillExcelData00.damageCount;
    this._damageInterval = this._skillExcelData00.damageInterval;
  }

  override getAttackRange(type?: EmBulletType): number {
    let range = super.getAttackRange(type);
    // Effects add up: two with an `attr1` of 50 each lengthen the range by 100.
    for (const effect of this.upgradeEffects) if (effect.id === Effect.Effect13303) range += effect.attr1;
    return range;
  }

  override getSpecialSkillDamageRate(type: EmBulletType): number {
    const isSkin =
      type === EmBulletType.FocusingLaserSkinSkill || type === EmBulletType.FocusingLaserSkinSkill01;
    // A base rate of 300 becomes 150 for both skin beams, and 0 for other types.
    return isSkin ? SKIN_DAMAGE_RATE * super.getSpecialSkillDamageRate(type) : 0;
  }

  override getCardDamageAddition(): number {
    return this.cardSum(1, Card.Card245, Card.Card247);
  }

  override getCardDamageCountAddition(): number {
    return this.cardSum(1, Card.Card246);
  }
}
