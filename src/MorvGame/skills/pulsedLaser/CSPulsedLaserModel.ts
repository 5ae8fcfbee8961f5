import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';

const RAY_SHOCK_WIDTH = 4;
const THIN_WIDTH = 0.5;

export class CSPulsedLaserModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._continuousDamage = this._baseAttack;
    this._damageRangeRadius = this._skillExcelData00.range;
    this._damageCount = this._skillExcelData00.damageCount;
    this._damageInterval = this._skillExcelData00.damageInterval;
  }

  /** Returns a beam's width, relative to the plain one. */
  getWidthFactor(type: EmBulletType): number {
    if (type === EmBulletType.RayShock) return RAY_SHOCK_WIDTH;
    if (type === EmBulletType.UnreinforcedLaser || type === EmBulletType.ARefractedLaserBeam)
      return THIN_WIDTH;
    if (this.hasCard(Card.Card131)) return 1;
    return 1 + (this.getCardById(Card.Card244)?.getAttrValue(1) ?? 0) / 1000;
  }

  /** A sweep meets each enemy once, so its hit makes up for all the pulses of a standing beam. */
  sweepShare(pulses: number): number {
    return (pulses * this.cardSum(1, Card.Card130)) / 1000;
  }

  override getCardDamageAddition(type: EmBulletType): number {
    if (type === EmBulletType.UnreinforcedLaser) return 0;
    return this.cardSum(1, Card.Card240, Card.Card243) + this.cardSum(2, Card.Card242);
  }

  override getCardCDAddition(): number {
    return this.cardSum(1, Card.Card242);
  }

  override getCardDamageCountAddition(): number {
    return this.cardSum(1, Card.Card241);
  }
}
