/*
 * Aims and launches grenades for the hero and the wall, and answers their hits and kills. A cast
 * arms the ash flag, and the first thrown grenade to hit while the ash trigger is present uses it
 * up. Reactions split by bullet type: thrown and bounced grenades bring card debuffs and upgrade
 * effects, whereas wall grenades report to the trigger system and may stun. Bullets are created
 * inside launch callbacks, so positions and targets taken earlier are copied or checked again
 * there.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CBulletModel } from '#game/skills/CBulletModel';
import { type Aim, CSkillCtrl, SkillState, type TriggerValue } from '#game/skills/CSkillCtrl';
import { rolls } from '#game/skills/chance';
import { grenade } from '#game/skills/grenade/CGrenadeCtrl';
import type { CSGrenadeModel } from '#game/skills/grenade/CSGrenadeModel';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const CAST_INTERVAL = 0.32;
const THROW_DELAY = 0.25;
const BOUNCE_DELAY = 0.05;
/**
 * Added to the skill's attack range, so the wall's volley reaches further than the hero's own
 * throws.
 */
const VOLLEY_EXTRA_RANGE = 1920;
const WALL_STUN_SECONDS = 3;
const ASH_TRIGGER = 1288;

/**
 * Wall grenades fail this test, which keeps upgrade debuffs, card debuffs and kill effects away
 * from them.
 */
const isHeroGrenade = ({ bulletType }: CBulletCtrl) =>
  bulletType === EmBulletType.Grenade || bulletType === EmBulletType.GrenadeBounce;

/** Lobs grenades at enemies, bosses first. */
export class CSGrenadeCtrl extends CSkillCtrl<CSGrenadeModel> {
  /** True until this cast has laid its ash field. */
  private debuff413First = false;

  override castOnceSkill(): void {
    // Armed even if no target is found, so a grenade still in flight from an earlier cast can lay
    // the ash.
    this.debuff413First = true;
    const target = this.nextTarget();
    if (!target) return;
    this.beginCast();
    launch(grenade, 1, () => this.aimThrow(target));
    this.checkExtraCasting(EmBulletType.Grenade, SkillState.Cast, CAST_INTERVAL);
  }

  /** The value is the size of the wall skin's volley, or the point at which the wall skill aims. */
  override castSkillByTrigger(type: EmBulletType, value: TriggerValue, enemy?: CEnemyCtrl): void {
    // The kind of value must match the type: a number for the volley, a point for the aimed throw.
    // Any other pairing does nothing.
    if (type === EmBulletType.GrenadeWallSkinSkill && typeof value === 'number')
      this.castGrenadeWallSkinSkill(type, value);
    else if (type === EmBulletType.GrenadeWallSkinSkill2 && typeof value !== 'number')
      this.castGrenadeWallSkinSkill2(type, value, enemy);
  }

  /** Throws a smaller grenade from a blast to a neighbour of the enemy hit. */
  castGrenadeBounce(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const type = EmBulletType.GrenadeBounce;
    // A copy, so the bounce still starts at the blast if the bullet's position changes before the
    // launch callback runs.
    const from = { ...bullet.getPosition() };
    // The enemy just hit is left out. If this finds nobody else, there is no bounce.
    const target = this._enemySystem.getNextEnemyForGrenadeBounce(from, this.model.getAttackRange(), [enemy]);
    if (target) this.lob(type, { from, target, weakPoint: true, delay: BOUNCE_DELAY });
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    if (!isHeroGrenade(bullet)) {
      this.hitForWall(bullet, enemy);
      return;
    }
    const isThrown = type === EmBulletType.Grenade;
    // A bounced grenade has another type, so the chain ends after one bounce. The check runs for
    // each enemy hit: a blast that hits three enemies can send out three bounces.
    if (isThrown && this.model.hasCard(Card.Card155)) this.castGrenadeBounce(bullet, enemy);
    this.createCardDebuffs(Card.Card156, type, bullet.getPosition(), enemy);
    if (isThrown && this.debuff413First) this.layAsh(enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const effect = this.model.getSkillUpgradeEffect(Effect.Effect15407);
    if (!effect || !isHeroGrenade(bullet)) return;
    // The upgrade must list at least two debuffs, since both are taken apart here. The first is
    // applied on each hit, the second only if its percentage comes up.
    const [always, { id, percentage, time }] = effect.excelData.debuffs;
    this.createExactDebuff({ id: always.id, time: always.time }, enemy);
    if (rolls(percentage)) this.createExactDebuff({ id, percentage, time }, enemy);
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (!isHeroGrenade(bullet)) return;
    const fire = this.model.getSkillUpgradeEffect(Effect.Effect15405)?.excelData.debuffs[1];
    // Needs both the upgrade and a target that was burning when it died. The debuff is placed
    // where the enemy fell.
    if (fire && enemy.hasDebuff(EmStateType.Burning))
      this.createExactDebuff({ id: fire.id, time: fire.time }, enemy, enemy.getPosition());
    // Reported with or without the upgrade, but not for kills by wall grenades, which have
    // returned above.
    Combat.triggerSystem.skillKillEnemy(this, enemy);
  }

  private castGrenadeWallSkinSkill(type: EmBulletType, count: number): void {
    const from = this.getPosition();
    const range = this.model.getAttackRange() + VOLLEY_EXTRA_RANGE;
    // Grenades leave one after another: targets 0, 1 and 2 get delays of 1, 2 and 3. If fewer
    // targets than `count` are found, fewer are thrown.
    this.findTargets(type, count, { range, random: true }).forEach((target, index) => {
      this.lob(type, { from, target, delay: index + 1 });
    });
  }

  private castGrenadeWallSkinSkill2(type: EmBulletType, point: Readonly<Point>, enemy?: CEnemyCtrl): void {
    const from = this.getPosition();
    // An enemy takes precedence over the point. The point is copied because the launch callback
    // may read it after the caller has changed it.
    this.lob(type, enemy ? { from, target: enemy } : { from, to: { ...point } });
  }

  private nextTarget(): CEnemyCtrl | undefined {
    // Undefined if no enemy can be found, and both callers test for that.
    return this.nextTargets(1, (exclude) => this.findBossFirst(EmBulletType.Grenade, { exclude }))[0];
  }

  /** Runs when the node arrives, by which time the target may be dead. */
  private aimThrow(chosen: CEnemyCtrl): CBulletModel | undefined {
    const from = this.shootPosition();
    this.showMuzzleEffect(from, 0.1);
    const target = chosen.isDead() ? this.nextTarget() : chosen;
    // With nobody left to aim at, the cast is dropped and no bullet is returned, so the throwing
    // sound must come after this check.
    if (!target) {
      this.dropCast();
      return undefined;
    }
    playEffect('S32');
    return this.createBullet(EmBulletType.Grenade, { from, target, weakPoint: true, delay: THROW_DELAY });
  }

  private lob(type: EmBulletType, aim: Aim): void {
    launch(grenade, 1, () => this.createBullet(type, aim));
  }

  private hitForWall(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    Combat.triggerSystem.skillHitTarget(this, bullet.bulletType, enemy);
    // The volley's grenades stop here, having only reported their hit; the aimed wall grenade also
    // stuns.
    if (bullet.bulletType !== EmBulletType.GrenadeWallSkinSkill2) return;
    // A time of 0 or none becomes 3 seconds. `throwWallGrenade` fills in 2 for a missing value, so
    // this fallback serves casts that didn't set one.
    const time = this.model.wallParams.time || WALL_STUN_SECONDS;
    this.afflict({ id: Debuff.stun, time }, bullet, enemy);
  }

  private layAsh(enemy: CEnemyCtrl): void {
    const trigger = this.getTrigger(ASH_TRIGGER);
    // Without the trigger the flag stays armed, which does no more than repeat this lookup on
    // later hits.
    if (!trigger) return;
    // Cleared at once, so a blast that hits five enemies lays one field, not five.
    this.debuff413First = false;
    // The value is in seconds or, if it is large, in milliseconds.
    const time = trigger.value() > 1000 ? trigger.value() / 1000 : trigger.value();
    // A trigger value of 4000 gives 4 seconds, and so does a value of 4.
    this.createExactDebuff({ id: Debuff.burningGround, time }, enemy, enemy.getPosition());
  }
}
