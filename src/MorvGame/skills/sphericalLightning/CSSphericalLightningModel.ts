/*
 * Turns the skill's table row and the cards held into the numbers that the lightning balls work
 * with. calcOriginalValue copies the base values, and the card overrides report what cards add to
 * damage, speed, duration and debuffs. The bullet type separates the main ball from the secondary
 * one, which gets a size, duration and damage rate of its own.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel, scaled } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmBulletType, EmSkillUpgradeEffect } from '#game/skills/SkillConst';

const SECONDARY_SECONDS = 8;
const SECONDARY_SIZE = 0.8;

export class CSSphericalLightningModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    const { penetrate, range, damageCount, damageInterval } = this._skillExcelData00;
    this._continuousDamage = this._baseAttack;
    this._penetrationCount = penetrate;
    this._damageRangeRadius = range;
    this._damageCount = damageCount;
    this._damageInterval = damageInterval;
  }

  /** The factor on a ball's damage radius. */
  getBallSize(type: EmBulletType): number {
    const isSmall =
      type === EmBulletType.SecondarySphericalLightning &&
      !this.hasCard(Card.Card295) &&
      !this.checkSkillUpgradeEffect(EmSkillUpgradeEffect.Effect16403);
    // The small size is a fixed 0.8 that ignores growth. With Card295 or Effect16403, a secondary
    // ball grows exactly like the main one.
    return isSmall ? SECONDARY_SIZE : this.growth;
  }

  /** How far a ball pulls, and how far its end paralyses. */
  getBallReach(type: EmBulletType): number {
    // Growth counts here for a small secondary ball too, so its reach doesn't shrink to 0.8 with
    // its damage radius.
    return this.getDamageRangeRadius(type) * this.growth;
  }

  override getDuration(type: EmBulletType): number {
    return this.isSecondary(type) ? SECONDARY_SECONDS : super.getDuration(type);
  }

  override getSpecialSkillDamageRate(type: EmBulletType): number {
    // The card's value is in thousandths: 400 gives a rate of 0.4.
    return this.isSecondary(type)
      ? this.cardSum(1, Card.Card166) / 1000
      : super.getSpecialSkillDamageRate(type);
  }

  override getCardDamageAddition(type: EmBulletType): number {
    if (type !== EmBulletType.SphericalLightning) return 0;
    return this.cardSum(1, Card.Card165, Card.Card286, Card.Card288);
  }

  override getCardMoveSpeedAddition(): number {
    return this.cardSum(2, Card.Card288);
  }

  override getCardDurationAddition(): number {
    return this.cardSum(1, Card.Card287) + this.cardSum(2, Card.Card265);
  }

  override getCardDebuffTimeAddUp(_type: EmBulletType, debuff: Debuff): number {
    if (debuff === Debuff.paralysis) return this.cardSum(1, Card.Card289);
    return debuff === Debuff.singularity ? this.cardSum(3, Card.Card168) : 0;
  }

  override getCardDebuffRangeAddUp(_type: EmBulletType, debuff: Debuff): number {
    return debuff === Debuff.singularity ? this.cardSum(1, Card.Card168) : 0;
  }

  override calcCardDamageAdditionForDebuff(_type: EmBulletType, debuff: Debuff): number {
    if (debuff !== Debuff.singularity) return 0;
    // Attribute 2 is a whole factor in thousandths, so 1000 comes off for each card to leave the
    // addition. One card with 1500 gives 500, and no card gives 0.
    return this.cardSum(2, Card.Card168) - 1000 * this.getCardsById(Card.Card168).length;
  }

  private get growth(): number {
    return scaled(1, this.cardSum(1, Card.Card295));
  }

  private isSecondary(type: EmBulletType): boolean {
    // Without Card166 a secondary ball takes its duration and damage rate from the base class.
    return type === EmBulletType.SecondarySphericalLightning && this.hasCard(Card.Card166);
  }
}
