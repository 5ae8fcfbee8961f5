/*
 * Gives the grenade skill its base damage, blast radius and range, and sums what cards and
 * triggers add. The bonuses don't look at the bullet type, so one answer holds for all grenades
 * that ask.
 */
import { Combat } from '#game/battle/Combat';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card } from '#game/skills/SkillConst';

export class CSGrenadeModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._rangeDamageValue = this._baseAttack;
    this._damageRangeRadius = this._skillExcelData00.range;
  }

  override getAttackRange(): number {
    return super.getAttackRange() + Combat.triggerSystem.getSkillAttackRange(this);
  }

  override getCardDamageAddition(): number {
    return this.cardSum(1, Card.Card155, Card.Card275, Card.Card279, Card.Card280);
  }

  override getCardCDAddition(): number {
    // Card280 counts twice: value 1 in damage, value 2 here.
    return this.cardSum(1, Card.Card277) + this.cardSum(2, Card.Card280);
  }

  override getExtraCasting(): number {
    return this.recordExtraCasting(this.cardSum(1, Card.Card278));
  }
}
