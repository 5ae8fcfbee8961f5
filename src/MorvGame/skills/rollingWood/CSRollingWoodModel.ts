/*
 * Supplies the numbers of the rolling wood: damage and radius from the base attack and the skill's
 * table, and what the cards add to damage, cooldown, speed, log count and debuffs. The additions
 * are summed from the held cards on each call, so a new card needs no refresh here.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, type EmBulletType } from '#game/skills/SkillConst';

const COOLDOWN_PER_ADDED_LOG = 50;

export class CSRollingWoodModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._rangeDamageValue = this._baseAttack;
    this._damageRangeRadius = this._skillExcelData00.range;
  }

  override getExtraCasting(): number {
    return this.recordExtraCasting(this.cardSum(1, Card.Card290, Card.Card292));
  }

  override getCardDamageAddition(): number {
    return this.cardSum(1, Card.Card237, Card.Card293) + this.cardDrawback(Card.Card290);
  }

  override getCardCDAddition(): number {
    // More logs cost cooldown: two copies of Card291 add two logs and 100 to this sum.
    const forAddedLogs = COOLDOWN_PER_ADDED_LOG * this.getCardBulletCountAddition();
    return this.cardSum(2, Card.Card238) + this.cardSum(3, Card.Card290) + forAddedLogs;
  }

  override getCardMoveSpeedAddition(): number {
    return this.cardSum(1, Card.Card238);
  }

  /**
   * One log per copy held, whatever the card's attributes say.
   */
  override getCardBulletCountAddition(): number {
    return this.getCardsById(Card.Card291).length;
  }

  override getCardDebuffDistanceAddition(_type: EmBulletType, debuff: Debuff): number {
    if (debuff !== Debuff.knockBack) return 0;
    let sum = this.cardSum(1, Card.Card293);
    // Each copy of Card122 adds the percentage of its own knock-back debuff, or 0 if it has none.
    for (const { cardInfo } of this.getCardsById(Card.Card122))
      sum += cardInfo?.debuffs.find(({ id }) => id === debuff)?.percentage ?? 0;
    return sum;
  }

  override getCardDebuffTimeAddUp(_type: EmBulletType, debuff: Debuff): number {
    return debuff === Debuff.slow ? this.cardSum(1, Card.Card239) : 0;
  }
}
