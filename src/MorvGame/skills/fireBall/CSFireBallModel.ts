/*
 * Supplies the damage, range, penetration and cooldown numbers for balls, flames and explosions.
 * Most card bonuses depend on isMainBall, so the lesser projectiles go without them. Contact
 * damage and debuff damage are added up separately but share one private sum.
 */
import { Debuff } from '#game/rules/debuffs/Debuff';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';

/**
 * The controller uses this test as well, so adding a type here also gives it hit counting, kill
 * triggers and upgrade effects.
 */
export const isMainBall = (type: EmBulletType): boolean =>
  type === EmBulletType.FireBall || type === EmBulletType.FlameExplosion;

export class CSFireBallModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._damage = this._baseAttack;
    this._rangeDamageValue = this._baseAttack;
    this._penetrationCount = this._skillExcelData00.penetrate;
    this._damageRangeRadius = this._skillExcelData00.range;
  }

  override getPenetrationCount(type: EmBulletType, card?: Card): number {
    // Little flames never pierce, whatever the cards add.
    return type === EmBulletType.LittleFlames ? 0 : super.getPenetrationCount(type, card);
  }

  override getExtraCasting(type: EmBulletType): number {
    // Other types still record a count of 0.
    return this.recordExtraCasting(isMainBall(type) ? this.cardSum(1, Card.Card218, Card.Card219) : 0);
  }

  override getSpecialSkillDamageRate(type: EmBulletType): number {
    return type === EmBulletType.SkinLittleFlames ? 0.5 : 0;
  }

  override getCardCDAddition(): number {
    return this.cardSum(2, Card.Card220);
  }

  override getCardPenetrationCountAddition(type: EmBulletType): number {
    return type === EmBulletType.FlameExplosion ? this.cardSum(1, Card.Card106, Card.Card215) : 0;
  }

  override getCardDamageAddition(type: EmBulletType): number {
    // If Card217 gives 200 and the shared sum is 50, the ball gets 250.
    return isMainBall(type) ? this.cardSum(1, Card.Card217) + this.ballAndExplosionAddition() : 0;
  }

  override calcCardDamageAdditionForDebuff(type: EmBulletType, debuff: Debuff): number {
    if (!isMainBall(type)) return 0;
    // Other debuffs of a main ball get Card214's bonus without the shared sum.
    const shared = debuff === Debuff.explosion ? this.ballAndExplosionAddition() : 0;
    return this.cardSum(1, Card.Card214) + shared;
  }

  override getCardDebuffRangeAddition(type: EmBulletType): number {
    return isMainBall(type) ? this.cardSum(1, Card.Card213) : 0;
  }

  private ballAndExplosionAddition(): number {
    return this.cardDrawback(Card.Card218) + this.cardSum(2, Card.Card219) + this.cardSum(1, Card.Card220);
  }
}
