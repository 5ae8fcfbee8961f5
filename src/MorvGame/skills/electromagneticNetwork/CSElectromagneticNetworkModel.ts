/*
 * Supplies the numbers for the nets: base values from the skill's table, then bonuses from cards,
 * the trigger system and the wall. The overrides add to these values by bullet type or debuff.
 */
import { Combat } from '#game/battle/Combat';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';

/** Its damage radius is the net's scale. */
export class CSElectromagneticNetworkModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    const { range, damageCount, damageInterval } = this._skillExcelData00;
    this._continuousDamage = this._baseAttack;
    // Keeps the base scale at 1 or more: a range of 0.5 gives 1, a range of 2 stays 2.
    this._damageRangeRadius = Math.max(range, 1);
    this._damageCount = damageCount;
    this._damageInterval = damageInterval;
  }

  override getAttackRange(type?: EmBulletType): number {
    // A call without a type counts as the skill's own net, so it gets the trigger system's range
    // bonus as well.
    const isOwnNet = !type || type === EmBulletType.ElectromagneticNetwork;
    return super.getAttackRange(type) + (isOwnNet ? Combat.triggerSystem.getSkillAttackRange(this) : 0);
  }

  override getExtraCasting(): number {
    return this.recordExtraCasting(
      this.cardSum(1, Card.Card271) + this.cardSum(2, Card.Card273, Card.Card274),
    );
  }

  override getCardCDAddition(): number {
    return this.cardSum(3, Card.Card273, Card.Card274);
  }

  override getCardDamageAddition(): number {
    const bonus = this.cardSum(1, Card.Card153, Card.Card270, Card.Card273, Card.Card274, Card.Card294);
    return bonus + this.cardSum(2, Card.Card271);
  }

  override getCardDamageRangeRadiusAddition(): number {
    return this.cardSum(1, Card.Card272);
  }

  override getCardDebuffTimeAddUp(_type: EmBulletType, debuff: Debuff): number {
    // The wall's share applies to every debuff, the card's share to paralysis alone.
    return this.wallParams.time + (debuff === Debuff.paralysis ? this.cardSum(2, Card.Card294) : 0);
  }
}
