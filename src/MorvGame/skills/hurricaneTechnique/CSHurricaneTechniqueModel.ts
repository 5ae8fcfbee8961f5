/*
 * Works out hurricane damage, penetration and debuff strength from the data row and cards. Bullet
 * types fall into groups: the main and the other full-strength hurricane take the general card
 * bonuses, minor ones depend on the card that splits them off, and the rest get no card damage.
 * Vacuum burst and knock-back take their bonuses from cards of their own.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';

const { HurricaneTechnique, AnotherHurricane, LightningVortex } = EmBulletType;

/** The card that splits off each minor hurricane, and sets its damage and penetration. */
export const minorHurricaneCards: ReadonlyMap<EmBulletType, Card> = new Map([
  [EmBulletType.MinorHurricane01, Card.Card160],
  [EmBulletType.MinorHurricane02, Card.Card163],
]);

const isFullStrength = (type: EmBulletType) => type === HurricaneTechnique || type === AnotherHurricane;

export class CSHurricaneTechniqueModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._damage = this._baseAttack;
    this._penetrationCount = this._skillExcelData00.penetrate;
  }

  override getCardDamageAddition(type: EmBulletType): number {
    const minorCard = minorHurricaneCards.get(type);
    // A minor hurricane's damage rests on its own card's value 1 and takes none of the bonuses
    // below.
    if (minorCard) return this.cardShareAddition(1, minorCard);
    if (!isFullStrength(type)) return 0;
    const gain = this.cardSum(1, Card.Card158, Card.Card281, Card.Card283, Card.Card285);
    // Card282 counts here as a drawback and in `getExtraCasting` as a gain.
    return gain + this.cardDrawback(Card.Card282);
  }

  override getCardBulletCountAddition(type: EmBulletType): number {
    return type === HurricaneTechnique && this.checkSkillUpgradeEffect(Effect.Effect15707) ? 1 : 0;
  }

  override getExtraCasting(): number {
    return this.recordExtraCasting(this.cardSum(1, Card.Card282) + this.cardSum(2, Card.Card285));
  }

  override getPenetrationCount(type: EmBulletType, card = Card.Invalid): number {
    if (isFullStrength(type) || type === LightningVortex) return super.getPenetrationCount(type, card);
    // The card must be the one paired with the type; its value 2 is then the count, or 0 if it
    // isn't held. A type outside the map finds undefined, which equals no card, so the wall's
    // hurricanes get 0.
    return minorHurricaneCards.get(type) === card ? (this.getCardById(card)?.getAttrValue(2) ?? 0) : 0;
  }

  override getCardPenetrationCountAddition(): number {
    return this.cardSum(1, Card.Card284);
  }

  override calcCardDamageAdditionForDebuff(_type: EmBulletType, debuff: Debuff): number {
    if (debuff !== Debuff.vacuumBurst) return 0;
    // Card159 gives its value 2 here, because its value 1 is the burst's range in
    // `calcDebuffDamageRange`.
    return this.cardSum(2, Card.Card159) + this.cardSum(1, Card.Card162);
  }

  override calcDebuffDamageRange(type: EmBulletType, debuff: Debuff, base: number): number {
    // If Card159 is held more than once, the last copy sets the range; the copies aren't summed.
    const vacuum = debuff === Debuff.vacuumBurst ? this.getCardsById(Card.Card159).at(-1) : undefined;
    // A card value of 0 still counts. Only a missing card or value falls back to the usual range.
    return vacuum?.getAttrValue(1) ?? super.calcDebuffDamageRange(type, debuff, base);
  }

  override getCardDebuffDistanceAddition(_type: EmBulletType, debuff: Debuff): number {
    return debuff === Debuff.knockBack ? this.cardSum(2, Card.Card283) : 0;
  }
}
