/*
 * Supplies the meteor's numbers: range damage and radius from the base values, the rest as sums of
 * card values. The overrides ignore the bullet type, so all meteor types share them.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, type EmBulletType } from '#game/skills/SkillConst';

export class CSMeteorModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._rangeDamageValue = this._baseAttack;
    this._damageRangeRadius = this._skillExcelData00.range;
  }

  override getExtraCasting(): number {
    // Two cards add up here, so holding both gives the sum of their extra casts.
    return this.recordExtraCasting(this.cardSum(1, Card.Card262, Card.Card263));
  }

  override getCardDamageAddition(): number {
    return this.cardSum(1, Card.Card171, Card.Card258, Card.Card259, Card.Card261);
  }

  override getCardMoveSpeedAddition(): number {
    return this.cardSum(2, Card.Card261);
  }

  override getCardDebuffRangeAddition(): number {
    // CMeteorCtrl reads the same card value to enlarge the impact on landing.
    return this.cardSum(1, Card.Card260);
  }

  override getCardDebuffTimeAddUp(_type: EmBulletType, debuff: Debuff): number {
    // Stun takes the second value of its card, burning ground the first.
    if (debuff === Debuff.stun) return this.cardSum(2, Card.Card259);
    return debuff === Debuff.burningGround ? this.cardSum(1, Card.Card303) : 0;
  }

  override calcCardDamageAdditionForDebuff(_type: EmBulletType, debuff: Debuff): number {
    return debuff === Debuff.burningGround ? this.cardSum(1, Card.Card302) : 0;
  }
}
