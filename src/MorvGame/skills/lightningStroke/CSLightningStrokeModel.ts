/*
 * Supplies the numbers for strikes, bolts and debuffs, mostly by summing values of the cards held.
 * Base values come from the attack and the skill's table row; the overrides then branch on bullet
 * type or debuff. Bolts take their own path through isBolt, while strikes and thunder share one
 * sum, so a card in strikeAndThunderAddition raises both.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';

const BOLT_SPEED = 1024;
const SINGLE_STRIKE_RADIUS = 100;

/**
 * The type is optional because getMoveSpeed may be called without one, which counts as not a bolt.
 */
const isBolt = (type?: EmBulletType): boolean => type === EmBulletType.LightningBolt;

export class CSLightningStrokeModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._damage = this._baseAttack;
    this._rangeDamageValue = this._baseAttack;
    this._penetrationCount = this._skillExcelData00.penetrate;
    this._damageRangeRadius = this._skillExcelData00.range;
  }

  override getDamageRangeRadius(type: EmBulletType): number {
    if (type !== EmBulletType.SingleLightningStrike) return super.getDamageRangeRadius(type);
    // The radius follows the first debuff of Card117. The default of 100 applies when the card,
    // its debuff or the range is absent, but a range of 0 is kept.
    return this.getCardById(Card.Card117)?.cardInfo?.debuffs[0]?.range ?? SINGLE_STRIKE_RADIUS;
  }

  override getPenetrationCount(type: EmBulletType, card?: Card): number {
    // Bolt count and piercing read the same card value, so changing one changes the other.
    return isBolt(type) ? this.extraBolts : super.getPenetrationCount(type, card);
  }

  override getExtraCasting(): number {
    return this.recordExtraCasting(this.cardSum(1, Card.Card231));
  }

  override getMoveSpeed(type?: EmBulletType): number {
    return isBolt(type) ? BOLT_SPEED : super.getMoveSpeed(type);
  }

  override getSpecialSkillDamageRate(type: EmBulletType): number {
    // The card holds thousandths: a sum of 400 gives a rate of 0.4. Types other than the bolt get
    // 0.
    return isBolt(type) ? this.cardSum(2, Card.Card120) / 1000 : 0;
  }

  override getCardCDAddition(): number {
    return this.cardSum(1, Card.Card232);
  }

  override getCardBulletCountAddition(type: EmBulletType): number {
    return isBolt(type) ? this.extraBolts : 0;
  }

  override getCardDamageAddition(type: EmBulletType): number {
    // Bolts leave here with Card301 alone, so the strike cards below don't strengthen them.
    if (isBolt(type)) return this.cardSum(1, Card.Card301);
    return this.cardSum(1, Card.Card117, Card.Card298) + this.strikeAndThunderAddition();
  }

  override calcCardDamageAdditionForDebuff(_type: EmBulletType, debuff: Debuff): number {
    // Thunder shares the strike cards and adds Card235 on top; charged ground has two cards of its
    // own, and other debuffs get 0.
    if (debuff === Debuff.thunder) return this.cardSum(1, Card.Card235) + this.strikeAndThunderAddition();
    return debuff === Debuff.chargedGround ? this.cardSum(1, Card.Card233, Card.Card234) : 0;
  }

  override getCardDebuffRangeAddition(_type: EmBulletType, debuff: Debuff): number {
    return debuff === Debuff.thunder ? this.cardSum(1, Card.Card236) : 0;
  }

  override getCardDebuffTimeAddUp(_type: EmBulletType, debuff: Debuff): number {
    // The time is the second value of Card234, whose first value raises charged ground damage
    // above.
    if (debuff === Debuff.chargedGround) return this.cardSum(2, Card.Card234);
    return debuff === Debuff.paralysis ? this.cardSum(2, Card.Card230) : 0;
  }

  /** Each bolt also pierces this many enemies. */
  private get extraBolts(): number {
    // Without Card120 this is 0, which adds no bolts and no piercing.
    return this.getCardById(Card.Card120)?.getAttrValue(1) ?? 0;
  }

  private strikeAndThunderAddition(): number {
    // Card231 also grants the extra casts, and its drawback enters the damage sum here.
    return this.cardSum(1, Card.Card118, Card.Card229, Card.Card230) + this.cardDrawback(Card.Card231);
  }
}
