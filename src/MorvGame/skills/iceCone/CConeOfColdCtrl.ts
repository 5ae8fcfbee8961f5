/*
 * Flies cones, shards and swords of ice in a straight line and works out the damage of each hit.
 * Shards are made smaller and slower on load. A cone that may refract turns back at a wall once,
 * and from then on `hurt` adds the bonus stored at the turn; the next wall removes it. Other types
 * leave walls to the base class.
 */
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBulletCtrl, EdgeWall, ShowLayer } from '#game/skills/CBulletCtrl';
import { scaled } from '#game/skills/CSkillModel';
import { CConeOfColdView } from '#game/skills/iceCone/CConeOfColdView';
import { CSmallBorneolView } from '#game/skills/iceCone/CSmallBorneolView';
import { EmBulletType, EmSkillUpgradeEffect } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

/** A shard's share of a cone's size and speed. */
const SHARD_SHARE = 0.5;

/** A cone, shard or sword of ice. It flies straight and pierces. */
export class CConeOfColdCtrl extends CBulletCtrl<CConeOfColdView> {
  private isRefracted = false;
  /** The damage bonus once it has turned back, in thousandths. */
  private refractionAddition = 0;

  override viewOnLoaded(): void {
    const { model, view, bulletType } = this;
    if (bulletType === EmBulletType.SmallBorneol || bulletType === EmBulletType.SmallBorneolA) {
      view.setScale(SHARD_SHARE);
      // Changes the bullet's own speed, so it must run once: 1000 becomes 500.
      model.speed *= SHARD_SHARE;
    }
    this.placeAndAim();
  }

  override collisionWithWall(wallName: string): void {
    // A dead cone may no longer turn back or disappear a second time.
    if (this.isDead()) return;
    if (!this.canRefract()) super.collisionWithWall(wallName);
    else if (this.isRefracted) this.disappear();
    else if (wallName !== EdgeWall.Bottom) this.refract();
  }

  protected override doStateActive(dt: number): void {
    super.doStateActive(dt);
    this.view.showByBulletType(this.bulletType);
    this.view.startOnceDamage();
  }

  protected override doStateWorking(dt: number): void {
    this.doMove(dt);
  }

  protected override hurt(enemy: CEnemyCtrl, damage: number, crit: boolean | null): void {
    const isSword = this.bulletType === EmBulletType.IceConeWallSkinSkill;
    // A sword deals the damage set by the wall; if that is 0 or unset, it deals the usual damage.
    const base = (isSword && this.model.skill.model.wallParams.debuffDamage) || damage;
    const addition = this.refractionAddition;
    // The result is rounded up: 101 with an addition of 250 gives 126.25, so 127. Without an
    // addition the damage isn't rounded here.
    super.hurt(enemy, addition > 0 ? Math.ceil(scaled(base, addition)) : base, crit);
  }

  protected override afterHit(enemy: CEnemyCtrl): void {
    this.usePenetration(enemy);
    this.playEffect('S29');
  }

  private canRefract(): boolean {
    // Either source is enough, but only for the main cone; shards and swords never turn back.
    return this.bulletType === EmBulletType.IceConeTechnique && (this.hasRefraction || this.bounces > 0);
  }

  private get hasRefraction(): boolean {
    return this.model.skill.model.checkSkillUpgradeEffect(EmSkillUpgradeEffect.Effect11006);
  }

  private get bounces(): number {
    return Combat.triggerSystem.getSkillCatapult(this.model.skill.model);
  }

  private refract(): void {
    const { model, view } = this;
    this.isRefracted = true;
    // The same number that allows the turn is also the bonus in thousandths. If only the upgrade
    // allows it, this is 0 and the cone comes back with unchanged damage.
    this.refractionAddition = this.bounces;
    view.clearEnemy();
    // Both axes are reversed, so the cone returns along its own path instead of glancing off:
    // (0.6, 0.8) becomes (-0.6, -0.8).
    model.setToward({ x: -model.toward.x, y: -model.toward.y });
    view.setRotate(model.rotationTo);
    view.showByBulletType(this.bulletType);
    model.skill.showCollisionEffect(model.position);
  }
}

export const iceCone: BulletKind<CConeOfColdCtrl> = {
  prefab: 'prefab/combat/Bullet/ConeOfCold',
  View: CConeOfColdView,
  Ctrl: CConeOfColdCtrl,
  layer: ShowLayer.Skill,
};

/**
 * Shares the cone's prefab, controller and layer; only the view differs.
 */
export const iceShard: BulletKind<CConeOfColdCtrl> = { ...iceCone, View: CSmallBorneolView };
