/*
 * Holds the numbers of the lightning chain skill: damage and bounces from its base data, plus what
 * cards add.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';

export class CSLightningChainModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._damage = this._baseAttack;
    this._catapult = this._skillExcelData00.catapult;
  }

  override getCardDamageAddition(): number {
    const bonus = this.cardSum(1, Card.Card142, Card.Card173, Card.Card254, Card.Card256, Card.Card298);
    // The bullet type isn't asked for, so these cards, and the drawback of the second chain's
    // Card255, apply to shocks as well.
    return bonus + this.cardDrawback(Card.Card255);
  }

  override getCardCatapultAddition(type: EmBulletType): number {
    // Only the two chain types gain bounces.
    const isCast = type === EmBulletType.LightningChain || type === EmBulletType.LightningChainA;
    return isCast ? this.cardSum(2, Card.Card254) : 0;
  }

  override calcCardDamageAdditionForDebuff(_type: EmBulletType, debuff: Debuff): number {
    // Card144 raises the explosion's damage, while Card257 below widens its range.
    return debuff === Debuff.fireExplosion ? this.cardSum(1, Card.Card144) : 0;
  }

  override getCardDebuffRangeAddition(_type: EmBulletType, debuff: Debuff): number {
    return debuff === Debuff.fireExplosion ? this.cardSum(1, Card.Card257) : 0;
  }
}
