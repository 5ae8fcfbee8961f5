/*
 * Moves one lightning ball, turns it at the battlefield's edges and ends it when its time is up.
 * Loading fixes the collider and the looks from the ball's size, so the size has to be set before
 * then. After that each working update counts the time down, moves the ball and tells the skill
 * where it is. Bounces are counted on the way, and hurt turns them into extra damage when the
 * trigger for it is present.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, EdgeWall, ShowLayer } from '#game/skills/CBulletCtrl';
import { scaled } from '#game/skills/CSkillModel';
import { type Aftermath, showAftermath } from '#game/skills/flashes/showFlash';
import { EmBulletType, EmSkillCard } from '#game/skills/SkillConst';
import { CSphericalLightningView } from '#game/skills/sphericalLightning/CSphericalLightningView';
import type { BulletKind } from '#game/skills/volley';

/** The radius that the looks are drawn for. */
const BALL_RADIUS = 90;
const REBOUND_BONUS_TRIGGER = 1243;
const MOST_REBOUNDS_COUNTED = 2;

/**
 * The normals point into the field, with y growing upwards. A name that isn't listed leaves the
 * heading as it is.
 */
const wallNormals: Readonly<Record<string, Readonly<Point> | undefined>> = {
  [EdgeWall.Left]: { x: 1, y: 0 },
  [EdgeWall.Right]: { x: -1, y: 0 },
  [EdgeWall.Top]: { x: 0, y: -1 },
  [EdgeWall.Bottom]: { x: 0, y: 1 },
};

const burst: Aftermath = { prefab: 'prefab/combat/effect/LightningAfterglow', child: 'Ball', seconds: 0.5 };

/** A ball that bounces off the battlefield's edges until its time is up. It hits each enemy once. */
export class CSphericalLightningCtrl extends CBulletCtrl<CSphericalLightningView> {
  /** The factor on its damage radius. */
  size = 1;
  /** How often it has bounced. */
  rebound = 0;

  /**
   * Counts down, while the model's duration stays whole as the full length for the slot's display.
   */
  private _duration = this.model.duration;

  override viewOnLoaded(): void {
    const { model, view } = this;
    view.setPosition(model.position);
    model.calcToward();
    view.showByBulletType(this.bulletType, this.lookScale);
    if (model.skill.model.hasCard(EmSkillCard.Card165)) view.showMagnetism(this.lookScale);
    view.setColliderRange(model.damageRangeRadius * this.size);
    this.playEffect('S14', true);
    this.showRange(model.damageRangeRadius);
  }

  override collisionWithWall(wallName: string): void {
    const { x, y } = this.model.toward;
    const normal = wallNormals[wallName];
    if (normal) {
      const along = x * normal.x + y * normal.y;
      // A ball that starts at a wall and heads away from it would be turned out of the field.
      if (along > 0) return;
      // Mirrors the heading at the wall. Heading (0.6, 0.8) into the top edge gives along = -0.8,
      // so x stays 0.6 and y becomes 0.8 - 1.6 = -0.8.
      this.model.setToward({ x: x - 2 * along * normal.x, y: y - 2 * along * normal.y });
    }
    this.rebound++;
  }

  protected override doStateWorking(dt: number): void {
    const { skill, position, duration } = this.model;
    // The time is tested before it is reduced, so a ball whose time runs out in this update
    // disappears in the next.
    if (this._duration > 0) this._duration -= dt;
    else this.disappear();
    // Secondary balls must not overwrite the main ball's time in the slot or run the timed
    // triggers again.
    if (this.bulletType === EmBulletType.SphericalLightning) {
      skill.skillShowCtrl?.updateDuration(this._duration, duration);
      Combat.triggerSystem.skillWorking(dt, this, skill, 0, position);
    }
    this.doMove(dt);
    skill.skillBulletMove(position, this.bulletType);
  }

  protected override doStateDead(dt: number): void {
    showAftermath(burst, this.model.position, this.lookScale);
    super.doStateDead(dt);
  }

  protected override hurt(enemy: CEnemyCtrl, damage: number, crit: boolean | null): void {
    const trigger = this.model.skill.getTrigger(REBOUND_BONUS_TRIGGER);
    // A missing or zero second value falls back to 2. With a trigger value of 100 and five
    // bounces, the bonus is 100 * 2 = 200.
    const rebounds = Math.min(this.rebound, trigger?.value(2) || MOST_REBOUNDS_COUNTED);
    super.hurt(enemy, trigger ? scaled(damage, trigger.value() * rebounds) : damage, crit);
  }

  private get lookScale(): number {
    // A damage radius of 180 at size 0.8 gives 144 / 90 = 1.6.
    return (this.size * this.model.damageRangeRadius) / BALL_RADIUS;
  }
}

export const lightningBall: BulletKind<CSphericalLightningCtrl> = {
  prefab: 'prefab/combat/Bullet/SphericalLightning',
  View: CSphericalLightningView,
  Ctrl: CSphericalLightningCtrl,
  layer: ShowLayer.Skill,
};
