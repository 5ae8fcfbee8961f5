/*
 * Moves one meteor through two phases. It starts high above its spawn point and falls in the
 * working state while following the height of its target; land then snaps it to that height,
 * starts the damage and switches to the waiting state, which ends it after a moment on the ground.
 * Bullet type decides size, fall speed and look. The radius getter feeds both the collider and the
 * scale of the looks, so the two stay in step.
 */
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { Combat } from '#game/battle/Combat';
import { BulletState } from '#game/battle/CombatConst';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { scaled } from '#game/skills/CSkillModel';
import { type Aftermath, showAftermath } from '#game/skills/flashes/showFlash';
import { CMeteorView } from '#game/skills/meteor/CMeteorView';
import { EmBulletType, EmSkillCard } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

/** The radius of the impact that the looks are drawn for. */
const METEOR_RADIUS = 60;

const FALL_HEIGHT = 1024;
/**
 * With a target at height 200, the meteor lands at 232 or below.
 */
const LANDING_TOLERANCE = 32;
const SECONDS_ON_GROUND = 0.3;

/**
 * Factors on half the damage range; a type not listed counts as 1. For a range of 120, a big
 * meteor gets a radius of 72, a little one 24, and the skin meteor 6000.
 */
const sizes: Readonly<Partial<Record<EmBulletType, number>>> = {
  [EmBulletType.BigMeteor]: 1.2,
  [EmBulletType.LittleMeteor]: 0.4,
  [EmBulletType.SkinMeteor]: 100,
};

const debris: Aftermath = { prefab: 'prefab/combat/effect/MeteorDebris', child: 'rocks', seconds: 0.8 };
const crater: Aftermath = { ...debris, child: 'crater', seconds: 1.4, isOnGround: true };

/** Falls straight down to its target's height, then hurts every enemy in its impact for a moment. */
export class CMeteorCtrl extends CBulletCtrl<CMeteorView> {
  private _durationPhaseTwo = FRACTIONAL_ZERO;

  override viewOnLoaded(): void {
    // The model itself is raised before the view is placed, because the fall and the landing test
    // both work on the model's position.
    this.model.position.y += FALL_HEIGHT;
    this.view.setPosition(this.model.position);
    this.showRange(this.model.damageRangeRadius, '#ff0000');
  }

  override viewOnStart(): void {
    // The negative factor turns the movement downwards and slows it: a speed of 1000 becomes -300,
    // or -200 for a burning meteor.
    this.model.speed *= this.bulletType === EmBulletType.BurnMeteor ? -0.2 : -0.3;
    super.viewOnStart();
  }

  protected override endAtSideWall(): void {
    // Filling up the ground time makes the first waiting step end the meteor. One still in the air
    // is not cut short, since the time is read only after landing.
    if (this.bulletType !== EmBulletType.Meteor && this.bulletType !== EmBulletType.SkinMeteor)
      this._durationPhaseTwo = SECONDS_ON_GROUND;
  }

  protected override doStateActive(dt: number): void {
    this.view.showByBulletType(this.bulletType, this.radius / METEOR_RADIUS);
    this.view.setColliderRange(this.radius);
    this.playEffect('S31');
    super.doStateActive(dt);
  }

  protected override doStateWorking(dt: number): void {
    const { model } = this;
    this.doMove(dt);
    // The target's position is refreshed after the move, so the landing test compares this step's
    // heights.
    model.updateTargetPosition();
    // A meteor that died during the move must not land, because land would put it back into the
    // waiting state and start its damage.
    if (!this.isDead() && model.position.y - model.targetPosition.y <= LANDING_TOLERANCE) this.land();
  }

  protected override doStateWaiting(dt: number): void {
    this._durationPhaseTwo += dt;
    if (this._durationPhaseTwo > SECONDS_ON_GROUND) this.finish();
  }

  protected override canHit(enemy: CEnemyCtrl): boolean {
    // The skin meteor may hit whoever is alive and skips the base test.
    return this.bulletType === EmBulletType.SkinMeteor ? !enemy.isDead() : super.canHit(enemy);
  }

  private get radius(): number {
    return 0.5 * this.model.damageRangeRadius * (sizes[this.bulletType] ?? 1);
  }

  private land(): void {
    const { model, view } = this;
    // A radius of 72 gives 1.2.
    const scale = this.radius / METEOR_RADIUS;
    const growth = scaled(1, model.skill.model.cardSum(1, EmSkillCard.Card260));
    // At a high game speed, the last step ends far below the target.
    model.position.y = model.targetPosition.y;
    view.setPosition(model.position);
    // The new layer has to be set before addBullet, which is handed this.showLayer.
    this.setShowLayer(ShowLayer.Debuff);
    Combat.areaCtrl.addBullet(this, this.showLayer);
    // The view takes growth as its own scale and gets the size separately for the look. The
    // aftermaths need the product: 1.2 with a growth of 1.5 gives 1.8.
    view.setScale(growth);
    view.enterPhaseTwo(this.bulletType, scale);
    if (this.bulletType !== EmBulletType.SkinMeteor) {
      showAftermath(crater, model.position, scale * growth);
      showAftermath(debris, model.position, scale * growth);
    }
    // From here doStateWaiting counts the 0.3 seconds on the ground, and the fall is over.
    this._state = BulletState.Waiting;
    this.playEffect('S8');
  }
}

export const meteor: BulletKind<CMeteorCtrl> = {
  prefab: 'prefab/combat/Bullet/Meteor',
  View: CMeteorView,
  Ctrl: CMeteorCtrl,
  layer: ShowLayer.Skill,
};
