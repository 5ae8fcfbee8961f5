/*
 * Flies one ball or flame and sizes it by its bullet type. Loading works out a radius that serves
 * both the look and the collider, so what is seen and what hits stay in step. The ball stays
 * hidden during its delay, then moves until its penetration or the base class ends it. Damage
 * passes through hurt, which adds this ball's own bonus.
 */
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { scaled } from '#game/skills/CSkillModel';
import { CFireBallView } from '#game/skills/fireBall/CFireBallView';
import { EmBulletType } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

/** The radius that the looks are drawn for. */
const FIRE_BALL_RADIUS = 60;

const FULL = { size: 1, speed: 1 };
/**
 * Types missing from this table fly at full size and speed.
 */
const variants: Readonly<Partial<Record<EmBulletType, typeof FULL>>> = {
  [EmBulletType.LittleFlames]: { size: 0.3, speed: 0.6 },
  [EmBulletType.SkinLittleFlames]: { size: 0.3, speed: 0.6 },
  [EmBulletType.FireballVolley]: { size: 0.8, speed: 1 },
  [EmBulletType.UnreinforcedFireball]: { size: 0.8, speed: 1 },
};

/** A ball of fire or a little flame. It flies straight; the explosion is a debuff of its skill. */
export class CFireBallCtrl extends CBulletCtrl<CFireBallView> {
  /** A damage bonus of this one ball, in thousandths. */
  damageAdd = 0;

  override viewOnLoaded(): void {
    const { model, view } = this;
    const { size, speed } = variants[this.bulletType] ?? FULL;
    // A damage radius of 60 gives a little flame a collider of 18 and a look scaled to 0.3.
    const radius = model.damageRangeRadius * size;
    // Changes the model in place, so running this twice would slow a little flame to 0.36 of its
    // speed.
    model.speed *= speed;
    this.placeAndAim();
    view.showByBulletType(this.bulletType, radius / FIRE_BALL_RADIUS);
    view.setColliderRange(radius);
  }

  override viewOnStart(): void {
    super.viewOnStart();
    // Hides a delayed ball until its first working update shows it.
    if (this.model.delay > 0) this.view.node.active = false;
  }

  protected override doStateWorking(dt: number): void {
    this.view.node.active = true;
    this.doMove(dt);
  }

  protected override hurt(enemy: CEnemyCtrl, damage: number, crit: boolean | null): void {
    super.hurt(enemy, scaled(damage, this.damageAdd), crit);
  }

  protected override afterHit(enemy: CEnemyCtrl): void {
    this.usePenetration(enemy);
  }
}

export const fireBall: BulletKind<CFireBallCtrl> = {
  prefab: 'prefab/combat/Bullet/FireBall',
  View: CFireBallView,
  Ctrl: CFireBallCtrl,
  layer: ShowLayer.Skill,
};
