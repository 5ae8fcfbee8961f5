/*
 * Holds the numbers of the ice cone skill: base values from the skill's data and what the held
 * cards add to them. The getters take a bullet type because most cards change only the plain cone
 * or only its shards.
 */
import { Combat } from '#game/battle/Combat';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';

export class CSConeOfColdModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._damage = this._baseAttack;
    this._penetrationCount = this._skillExcelData00.penetrate;
  }

  override getPenetrationCount(type: EmBulletType): number {
    const pierced = this._penetrationCount + this.levelBonus('penetrate');
    if (type === EmBulletType.SmallBorneol) return pierced + this.cardSum(1, Card.Card227);
    if (type !== EmBulletType.IceConeTechnique) return pierced;
    // Card228 counts by copies and not by value: two copies add 2. Its values go to move speed and
    // damage instead.
    const byCards = this.cardSum(2, Card.Card222, Card.Card224) + this.getCardsById(Card.Card228).length;
    return pierced + byCards + Combat.triggerSystem.getPenetrationCount(this);
  }

  override getExtraCasting(): number {
    return this.recordExtraCasting(this.cardSum(1, Card.Card223));
  }

  override getSpecialSkillDamageRate(type: EmBulletType): number {
    // The curtain's rate is fixed and bypasses the base class's calculation.
    return type === EmBulletType.IceFall ? 0.5 : super.getSpecialSkillDamageRate(type);
  }

  override getCardCDAddition(): number {
    return this.cardSum(1, Card.Card253);
  }

  override getCardMoveSpeedAddition(): number {
    return this.cardSum(1, Card.Card228);
  }

  override getCardBulletCountAddition(type: EmBulletType): number {
    if (type === EmBulletType.IceConeTechnique) return this.cardSum(1, Card.Card225);
    if (type !== EmBulletType.SmallBorneol) return 0;
    // Copies of Card111 don't add up here: the last one held sets the number, and without a copy
    // it is 0.
    return this.getCardsById(Card.Card111).at(-1)?.getAttrValue(1) ?? 0;
  }

  override getCardDamageAddition(type: EmBulletType): number {
    if (type === EmBulletType.SmallBorneol) {
      // The card gives the shards' whole damage, not an addition.
      const share = this.cardSum(2, Card.Card111) - 1000 * this.getCardsById(Card.Card111).length;
      // Taking 1000 off for each copy turns a whole into an addition: one copy worth 300 gives 300
      // - 1000 = -700. Without a copy both parts are 0 and only Card226 counts.
      return share + this.cardSum(1, Card.Card226);
    }
    if (type === EmBulletType.SpeedIceGun) return this.cardSum(1, Card.Card112);
    if (type !== EmBulletType.IceConeTechnique) return 0;
    return (
      this.cardSum(1, Card.Card170, Card.Card221, Card.Card222) +
      this.cardSum(2, Card.Card225, Card.Card228) +
      this.cardDrawback(Card.Card223)
    );
  }

  override getCardDebuffDistanceAddition(type: EmBulletType): number {
    return type === EmBulletType.IceConeTechnique ? this.cardSum(1, Card.Card224) : 0;
  }
}
