/*
 * Runs one burst of ice from gathering to thaw. The view is sized once from the model's radius;
 * after that, an age counter starts the damage at 0.4 seconds and ends the burst at 1.5. Ring hits
 * are passed to the skill through `strike`, while the view reports contacts of the inner circle to
 * `hitTheTarget01`, which marks the enemy at once and hurts it 50 ms later.
 */
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import type { CBulletModel } from '#game/skills/CBulletModel';
import { CFrostNovaView } from '#game/skills/frostNova/CFrostNovaView';
import type { CSFrostNovaCtrl } from '#game/skills/frostNova/CSFrostNovaCtrl';
import { EmSkillCard } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

/** The radius that the looks are drawn for. */
const LOOK_RADIUS = 80;
const WIDEST_FLURRY = 2;
const INNER_SHARE = 0.5;
const LIFETIME = 1.5;
const GATHERING = 0.4;
/** Sorts the burst in front of its enemy. */
const BELOW_FEET = 10;
const DAMAGE_DELAY_MS = 50;

/**
 * A burst of ice: its ring only chills, and its inner circle only hurts. The view follows the target, while
 * the model stays where the burst began.
 */
export class CFrostNovaCtrl extends CBulletCtrl<CFrostNovaView> {
  declare readonly model: CBulletModel & { skill: CSFrostNovaCtrl };

  private age = FRACTIONAL_ZERO;
  private hasErupted = false;
  private readonly viewPosition: Point = { x: 0, y: 0 };

  override viewOnLoaded(): void {
    const { model, view } = this;
    const radius = model.damageRangeRadius;
    const widening = model.skill.model.getCardById(EmSkillCard.Card250)?.getAttrValue(1) ?? 0;
    view.setPosition(this.below(model.position));
    // A radius of 160 gives a scale of 160 / 80 = 2. A card value of 500 makes the flurry 1.5
    // times as wide as the ring; 1500 would give 2.5 and is capped at 2.
    view.showByBulletType(radius / LOOK_RADIUS, Math.min(WIDEST_FLURRY, 1 + widening / 1000));
    view.setColliderRange(radius);
    view.setColliderRange01(radius * INNER_SHARE);
    this.showRange(radius, '#ff0000');
  }

  /** Resolves a contact of the inner circle. The damage follows in real time. */
  hitTheTarget01(enemyUniqueId: number): void {
    const enemy = this.findVictim(enemyUniqueId);
    if (!enemy) return;
    // Marked before the delay, so that `isCenterAreaEnemy` already holds when the damage is
    // computed. The enemy also counts as touched if it dies before then.
    this.model.skill.setCenterAreaEnemy(enemy);
    setTimeout(() => this.hurtInCentre(enemy), DAMAGE_DELAY_MS);
  }

  override collisionWithWall(): void {}

  protected override doStateActive(dt: number): void {
    super.doStateActive(dt);
    this.view.activeParticle();
  }

  protected override doStateWorking(dt: number): void {
    const { view } = this;
    if (this.age >= LIFETIME) {
      view.showThaw();
      this.finish();
      return;
    }
    // The age test holds on every later step too, so the flag is what keeps the eruption from
    // starting again.
    if (!this.hasErupted && this.age >= GATHERING) {
      this.hasErupted = true;
      view.startOnceDamage();
    }
    this.age += dt;
    const { target } = this.model;
    // Once the target is dead, the view gets no new destination. A burst without a target is never
    // moved from here.
    if (target && !target.isDead()) view.glideTo(this.below(target.getPosition()));
  }

  protected override canHit(enemy: CEnemyCtrl): boolean {
    return !enemy.isDead() && super.canHit(enemy);
  }

  protected override strike(enemy: CEnemyCtrl): void {
    this.model.skill.hitTheTarget(this, enemy);
  }

  private hurtInCentre(enemy: CEnemyCtrl): void {
    // The timer doesn't follow `dt`, so the burst may have ended or the enemy died since the
    // contact.
    if (this.isDead() || enemy.isDead()) return;
    const { skill } = this.model;
    const { damage, crit } = Combat.combatSystem.calcSkillDamage(this, enemy);
    this.hurt(enemy, damage, crit);
    skill.hitTheTarget01(this, enemy);
    skill.showCollisionEffect(enemy.getWeaknessPointPosition());
  }

  private below({ x, y }: Readonly<Point>): Readonly<Point> {
    // One point object serves all calls: the next call overwrites the result, so a caller mustn't
    // hold on to it.
    this.viewPosition.x = x;
    this.viewPosition.y = y - BELOW_FEET;
    return this.viewPosition;
  }
}

export const frostNova: BulletKind<CFrostNovaCtrl> = {
  prefab: 'prefab/combat/Bullet/FrostNova',
  View: CFrostNovaView,
  Ctrl: CFrostNovaCtrl,
  layer: ShowLayer.Field,
};
