import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { BulletState } from '#game/battle/CombatConst';
import type { Damage } from '#game/battle/damage';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBeamCtrl } from '#game/skills/beams/CBeamCtrl';
import { BEAM_LENGTH, ShowLayer } from '#game/skills/CBulletCtrl';
import { CFocusingLaserView } from '#game/skills/focusingLaser/CFocusingLaserView';
import type { CSFocusingLaserCtrl } from '#game/skills/focusingLaser/CSFocusingLaserCtrl';
import { EmSkillCard as Card, EmBulletType } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';
import { MathUtils } from '#main/core/util/MathUtils';

/** Keeps a whole number of ticks from rounding down to one less. */
const EPSILON = 1e-9;

/** A beam that follows one enemy and burns it in ticks, along with the enemies that its body touches. */
export class CFocusingLaserCtrl extends CBeamCtrl<CFocusingLaserView> {
  /** Reads `FocusingLaserSecondaryTarget` while the damage to a bystander is computed. */
  declare bulletType: EmBulletType;

  /** Ticks on the current target. */
  private _count = 0;
  private _duration = FRACTIONAL_ZERO;
  private _totalDuration = FRACTIONAL_ZERO;

  /** Seconds left on the skill's icon. Extensions after loading don't add to it. */
  get duration(): number {
    return this._duration;
  }

  /** Returns the point aimed at, or nothing once the beam is removed. */
  getTargetPosition(): Readonly<Point> | undefined {
    if (this._state === BulletState.End) return undefined;
    return this.livingTarget?.getWeaknessPointPosition() ?? this.model.targetPosition;
  }

  get livingTarget(): CEnemyCtrl | undefined {
    const { target } = this.model;
    return target?.isDead() ? undefined : target;
  }

  dead(): void {
    this.disappear();
  }

  /** Moves the beam's start. */
  setNewPosition(point: Readonly<Point>): void {
    this.model.setPosition(point);
    this.stretch();
  }

  override increaseDuration(seconds: number): void {
    this.model.increaseDamageCount(Math.floor(seconds / this.model.damageInterval + EPSILON));
  }

  override viewOnLoaded(): void {
    const { model } = this;
    this.view.showByBulletType(this.bulletType);
    this.stretch();
    this.lengthen();
    this._totalDuration = model.damageInterval * model.damageCount;
    this._duration = this._totalDuration;
    this.playEffect('S5', true);
  }

  override viewOnStart(): void {
    this.stretch();
    super.viewOnStart();
  }

  mainTargetDamage(enemy: CEnemyCtrl): void {
    if (this.isDead() || !this.canHit(enemy)) return;
    const { damage, crit } = Combat.combatSystem.calcSkillDamage(this, enemy);
    const card = this.isMain ? this.skill.model.getCardById(Card.Card248) : undefined;
    const factor = this.ramp(++this._count, card?.getAttrValue(1) ?? 0);
    this.view.setPower(factor);
    this.burn(enemy, { damage: damage * factor, crit });
  }

  /** Resolves a contact of the beam's body. */
  override hitTheTarget(enemyUniqueId: number): void {
    if (enemyUniqueId === this.model.target?.uniqueId) return;
    const enemy = this.findVictim(enemyUniqueId);
    if (enemy) this.burn(enemy, this.bystanderDamage(enemy));
  }

  protected get skill(): CSFocusingLaserCtrl {
    return this.model.skill as CSFocusingLaserCtrl;
  }

  protected override doStateWorking(dt: number): void {
    const { model } = this;
    if (this.isMain) {
      this._duration -= dt;
      this.skill.skillShowCtrl?.updateDuration(this._duration, this._totalDuration);
    }
    const target = this.livingTarget ?? this.takeNewTarget();
    if (!target || this.isSpent) {
      this.finish();
      return;
    }
    this.stretch();
    if (!this.pulse(dt)) return;
    // From the second tick on the collider stays on, and also hits enemies that walk into the beam.
    if (model.currentDamageCount > 1) model.durationOfDamage = 0;
    this.mainTargetDamage(target);
  }

  protected override finish(): void {
    if (this.isMain) this.skill.skillShowCtrl?.updateDuration(0, this._totalDuration);
    super.finish();
  }

  /** Adds the ticks that triggers grant. */
  protected lengthen(): void {
    const addition = Combat.triggerSystem.getDurationAddition(this.skill, this.bulletType);
    this.increaseDuration((this.model.duration * addition) / 1000);
  }

  /** Returns nothing if the beam has to end. */
  protected takeNewTarget(): CEnemyCtrl | undefined {
    const target = this.isMain ? this.turnToNextEnemy() : undefined;
    if (!target) return undefined;
    this.skill.updateLasers();
    this.skill.setNewTarget(target);
    this._count = 0;
    this.view.setPower(1);
    return target;
  }

  protected turnToNextEnemy(): CEnemyCtrl | undefined {
    const { model, skill } = this;
    model.setTarget(skill.getEnemiesWithinAttackRange(skill.getPosition(), model.attackRange), true);
    return model.target;
  }

  protected bystanderDamage(enemy: CEnemyCtrl): Damage {
    this.bulletType = EmBulletType.FocusingLaserSecondaryTarget;
    const damage = Combat.combatSystem.calcSkillDamage(this, enemy);
    this.bulletType = this.model.bulletType;
    return damage;
  }

  private get isMain(): boolean {
    return this.model.bulletType === EmBulletType.FocusingLaser;
  }

  /** Any kill makes the beam let go of its target, also that of a bystander. */
  private burn(enemy: CEnemyCtrl, { damage, crit }: Damage): void {
    const { skill } = this;
    this.hurt(enemy, damage, crit);
    skill.hitTheTarget(this, enemy);
    if (!enemy.isDead()) {
      skill.showCollisionEffect(enemy.getWeaknessPointPosition());
      this.endIfAbsorbed(enemy);
      return;
    }
    this.model.setTarget(undefined);
    skill.targetDead(this, enemy);
  }

  private stretch(): void {
    const { model, livingTarget } = this;
    if (livingTarget) model.setTarget(livingTarget, true);
    this.placeAndAim();
    this.view.setLaserSize(MathUtils.distancePoint(model.position, model.targetPosition) / BEAM_LENGTH);
  }
}

export const focusingBeam: BulletKind<CFocusingLaserCtrl> = {
  prefab: 'prefab/combat/Bullet/FocusingLaser',
  View: CFocusingLaserView,
  Ctrl: CFocusingLaserCtrl,
  layer: ShowLayer.Skill,
};
