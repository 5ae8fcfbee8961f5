/*
 * Turns the cards and upgrades held into the numbers of the arcane missile skill. Most methods
 * branch on the bullet type, because main, secondary and additional missiles draw on different
 * cards, and types without a bonus get 0. Card values are read by attribute index, so one card can
 * feed several methods.
 */
import { Combat } from '#game/battle/Combat';
import { CSkillModel } from '#game/skills/CSkillModel';
import {
  EmSkillCard as Card,
  EmBulletType,
  EmSkillGroup,
  EmSkillUpgradeEffect,
} from '#game/skills/SkillConst';

export const isMainMissile = (type: EmBulletType): boolean =>
  type === EmBulletType.ArcaneMissiles || type === EmBulletType.FlameArcaneMissile;

export class CSArcaneMissilesModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._damage = this._baseAttack;
    this._penetrationCount = this._skillExcelData00.penetrate;
  }

  /**
   * Secondary missiles have no base missile: without added bullets their count is 0, and a burst
   * launches none.
   */
  override getBulletCount(type: EmBulletType): number {
    return (type === EmBulletType.SecondaryArcaneMissile ? 0 : 1) + this.addedBullets(type);
  }

  override getExtraCasting(): number {
    const byUpgrade = this.getSkillUpgradeEffect(EmSkillUpgradeEffect.Effect10107)?.attr2 ?? 0;
    return this.recordExtraCasting(this.cardSum(1, Card.Card202) + byUpgrade);
  }

  /**
   * Card values are in thousandths: a sum of 300 becomes a rate of 0.3.
   */
  override getSpecialSkillDamageRate(type: EmBulletType): number {
    switch (type) {
      case EmBulletType.SecondaryArcaneMissile:
        return this.cardSum(2, Card.Card102) / 1000;
      case EmBulletType.AdditionalArcaneMissiles: {
        const laser = Combat.getSkillSystem(this.other).getSkillById(EmSkillGroup.FocusingLaser);
        // The rate comes from a card of another skill, the focusing laser. If that skill, the card
        // or its value is missing, 500 stands in, which gives 0.5.
        return (laser?.model.getCardById(Card.Card136)?.getAttrValue(1) ?? 500) / 1000;
      }
      case EmBulletType.ShadowBolt:
        return 0.5;
      default:
        return 0;
    }
  }

  override getCardCDAddition(): number {
    return this.cardSum(2, Card.Card208) + this.cardSum(1, Card.Card212);
  }

  /**
   * Card205 raises main and secondary missiles alike. Card206 enters as a drawback for the same
   * types that gain missiles from it in `getCardBulletCountAddition`.
   */
  override getCardDamageAddition(type: EmBulletType): number {
    if (type === EmBulletType.SecondaryArcaneMissile) return this.cardSum(1, Card.Card204, Card.Card205);
    if (type === EmBulletType.AdditionalArcaneMissiles) return this.cardDrawback(Card.Card206);
    if (!isMainMissile(type)) return 0;
    return (
      this.cardSum(1, Card.Card201, Card.Card205, Card.Card207, Card.Card208, Card.Card211) +
      this.cardDrawback(Card.Card202) +
      this.cardDrawback(Card.Card206)
    );
  }

  override getCardPenetrationCountAddition(type: EmBulletType): number {
    return isMainMissile(type) ? this.cardSum(2, Card.Card207) : 0;
  }

  override getCardBulletCountAddition(type: EmBulletType): number {
    if (type === EmBulletType.SecondaryArcaneMissile) return this.cardSum(1, Card.Card102);
    return isMainMissile(type) || type === EmBulletType.AdditionalArcaneMissiles
      ? this.cardSum(1, Card.Card206)
      : 0;
  }

  override calcCardDamageAdditionForDebuff(type: EmBulletType): number {
    return isMainMissile(type) ? this.cardSum(1, Card.Card208, Card.Card209) : 0;
  }

  override getCardDebuffRangeAddition(type: EmBulletType): number {
    return isMainMissile(type) ? this.cardSum(1, Card.Card210) : 0;
  }
}
