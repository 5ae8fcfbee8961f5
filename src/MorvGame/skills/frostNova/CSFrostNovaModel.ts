/*
 * Supplies the frost nova's base numbers and works out what cards add to them. The base values
 * come from the base attack and the skill's data row; the other methods sum card values each time
 * they are asked. Extra casts, damage and radius go through `regularOnly`, which gives 0 for a
 * bullet type other than FrostNova, so those bonuses stay with the nova itself.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';

export class CSFrostNovaModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._rangeDamageValue = this._baseAttack;
    this._damageRangeRadius = this._skillExcelData00.range;
    this._damageCount = this._skillExcelData00.damageCount;
    this._damageInterval = this._skillExcelData00.damageInterval;
  }

  override getExtraCasting(type: EmBulletType): number {
    return this.recordExtraCasting(this.regularOnly(type, Card.Card251));
  }

  override getCardCDAddition(): number {
    return this.cardSum(1, Card.Card253);
  }

  override getCardBulletCountAddition(type: EmBulletType): number {
    // This card adds bullets to SmallBorneolA alone; the nova gets 0.
    return type === EmBulletType.SmallBorneolA ? this.cardSum(1, Card.Card139) : 0;
  }

  override getCardDamageAddition(type: EmBulletType): number {
    return this.regularOnly(type, Card.Card249, Card.Card252);
  }

  override calcCardDamageAdditionForDebuff(type: EmBulletType): number {
    return this.getCardDamageAddition(type);
  }

  override getCardDamageRangeRadiusAddition(type: EmBulletType): number {
    return this.regularOnly(type, Card.Card250);
  }

  override getCardDebuffTimeAddUp(_type: EmBulletType, debuff: Debuff): number {
    // Card252 serves twice: value 1 counts towards damage, value 2 lengthens these two debuffs.
    const isFrost = debuff === Debuff.freeze || debuff === Debuff.chill;
    return isFrost ? this.cardSum(2, Card.Card252) : 0;
  }

  private regularOnly(type: EmBulletType, ...cards: Card[]): number {
    return type === EmBulletType.FrostNova ? this.cardSum(1, ...cards) : 0;
  }
}
