/*
 * Launches the beams and decides what their pulses, hits and kills set off. A cast holds the skill
 * in a waiting state until its beams are built, and then until one reports its end, which sets the
 * state to Cast. Triggers and upgrades add sweeps or thin lasers through separate methods that
 * leave this state alone. Main beams can fire thin lasers on pulses and kills; thin lasers are not
 * main beams, so they set off no more of them. CPulsedLaserCtrl calls back into this class on each
 * pulse.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CSkillCtrl, SkillState } from '#game/skills/CSkillCtrl';
import { pulsedBeam, RefractionTrigger } from '#game/skills/pulsedLaser/CPulsedLaserCtrl';
import type { CSPulsedLaserModel } from '#game/skills/pulsedLaser/CSPulsedLaserModel';
import { EmSkillCard as Card, EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';

/** Wall sweeps with an odd number start on the left. */
const FIRST_WALL_SWEEP = 1001;
const debuffCards = [Card.Card128, Card.Card129];

/** Fires beams across the field. The cooldown starts when they end. */
export class CSPulsedLaserCtrl extends CSkillCtrl<CSPulsedLaserModel> {
  /** Unique ids of the enemies that main beams have hit since the latest pulse of any beam. */
  private readonly _enemies: number[] = [];
  /** Unique ids of the enemies that this cast's ray shock has thrown back. */
  private readonly _flags = new Set<number>();

  override castOnceSkill(): void {
    const type = this.castType();
    // Without an enemy in reach the cast ends here, before any state has changed.
    if (!this.findTarget(type, { vertical: true })) return;
    // Each cast starts afresh, so an enemy thrown back by an earlier ray shock can be thrown back
    // again.
    this._flags.clear();
    this._state = SkillState.WaitingResource;
    // One search object serves the whole cast, so its beams share the same exclude list.
    const search = { exclude: [], vertical: true };
    // The target is chosen when a beam is built, not when the cast begins. If none is left by
    // then, that beam is not created.
    const aim = () => {
      const [target] = this.findTargets(type, 1, search);
      return target && this.createBullet(type, { from: this.shootPosition(), target, weakPoint: true });
    };
    // Card bullet counts apply to the plain pulsed laser; ray shock and scanning ray launch a
    // single beam.
    launch(pulsedBeam, type === EmBulletType.PulsedLaser ? this.model.getBulletCount(type) : 1, aim, {
      done: (beams) => {
        // If no beam was built, nothing would ever end the wait for the finish, so the skill goes
        // to Idle instead.
        this.endWaiting(beams.length ? SkillState.WaitingCastFinish : SkillState.Idle);
        if (beams.length) this._player.doAttack();
      },
    });
  }

  /** `value` is the number of a wall skin's sweeps, and otherwise the damage ratio in thousandths. */
  override castSkillByTrigger(type: EmBulletType, value: number): void {
    if (type === EmBulletType.XRayScanningWallSkinSkill) this.castXRayScanningWallSkinSkill(type, value);
    else this.castSkillByTriggerOther(type, value);
  }

  castXRayScanningWallSkinSkill(type: EmBulletType, count: number): void {
    const from = this.shootPosition();
    // A count of 2 gives the numbers 1001 and 1002, so the two sweeps start on opposite sides.
    for (let i = 0; i < count; i++)
      launch(pulsedBeam, 1, () => this.createBullet(type, { from, sequenceNumber: FIRST_WALL_SWEEP + i }));
  }

  /**
   * No target is passed, since the sweeping types take their direction from fixed angles.
   */
  castSkillByTriggerOther(type: EmBulletType, damageRatio: number, from = this.shootPosition()): void {
    launch(pulsedBeam, 1, () => this.createBullet(type, { from, damageRatio }));
  }

  /** Fires a thin beam from a point at a random enemy. */
  castUnreinforcedLaser(type: EmBulletType, { x, y }: Readonly<Point>): void {
    // The point is copied because the beam may be built after the caller's position has changed,
    // as with an enemy that has just died.
    const from = { x, y };
    const target = this.findTarget(type, { from, random: true });
    if (!target) return;
    // The aim is fixed to where the target stands now.
    const to = { ...target.getPosition() };
    launch(pulsedBeam, 1, () => this.createBullet(type, { from, target, to }), {
      built: () => this._player.doAttack(),
    });
  }

  getOneEnemy(type: EmBulletType): CEnemyCtrl | undefined {
    return this.findTarget(type);
  }

  isMainPulsedLaserBullet(type: EmBulletType): boolean {
    // These two types drive debuffs, hit counting, thin lasers and refraction; the scanning ray is
    // treated apart.
    return type === EmBulletType.PulsedLaser || type === EmBulletType.RayShock;
  }

  clearHitTarget(): void {
    // The list is shared by the skill's beams, so a pulse of one also forgets the hits of the
    // others.
    this._enemies.length = 0;
  }

  /** Runs at the start of each pulse. */
  override skillBulletMove(_position: Readonly<Point>, type: EmBulletType): void {
    // The type test keeps a thin laser's own pulses from firing further thin lasers.
    if (this.isMainPulsedLaserBullet(type) && this.model.hasCard(Card.Card132))
      this.castUnreinforcedLaser(EmBulletType.UnreinforcedLaser, this.getPosition());
  }

  override hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    super.hitTheTarget(bullet, enemy);
    const type = bullet.bulletType;
    if (type === EmBulletType.XRayScanningWallSkinSkill)
      Combat.triggerSystem.skillHitTarget(this, type, enemy);
    if (!this.isMainPulsedLaserBullet(type)) return;
    for (const card of debuffCards) this.createCardDebuffs(card, type, bullet.getPosition(), enemy);
    // The ids gathered here go to the trigger system when a beam ends.
    this._enemies.push(enemy.uniqueId);
    this.countHit(enemy);
  }

  override checkSkillUpgradeEffectInInjured(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    // An enemy is thrown back once per cast, however many pulses hit it.
    if (bullet.bulletType !== EmBulletType.RayShock || this._flags.has(enemy.uniqueId)) return;
    const debuff = this.model.getSkillUpgradeEffect(Effect.Effect12704)?.debuff;
    if (!debuff) return;
    // Marked only after the upgrade is known to exist.
    this._flags.add(enemy.uniqueId);
    this.createExactDebuff({ id: debuff.id, distance: debuff.distance }, enemy);
  }

  override targetDead(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    if (!this.isMainPulsedLaserBullet(bullet.bulletType)) return;
    const refract = () => this.castUnreinforcedLaser(EmBulletType.ARefractedLaserBeam, enemy.getPosition());
    // One refracted beam for each matching entry, and at most one more for the triggers: two
    // entries and both triggers give three beams. The refracted type fails the test above, so its
    // kills don't refract again.
    for (const { id } of this.model.upgradeEffects) if (id === Effect.Effect12707) refract();
    if (this.getTrigger(RefractionTrigger.Plain) || this.getTrigger(RefractionTrigger.Stronger)) refract();
  }

  override bulletCompleted(bullet: CBulletCtrl): void {
    const type = bullet.bulletType;
    // The scanning ray ends a cast like the main beams do. Thin lasers and the other sweeps come
    // from outside the cast and must not change the state.
    if (this.isMainPulsedLaserBullet(type) || type === EmBulletType.ScanningRay) {
      this._state = SkillState.Cast;
      Combat.triggerSystem.skillCompleted(this, this._enemies, 0);
    }
    super.bulletCompleted(bullet);
  }

  private castType(): EmBulletType {
    // Card131 wins over Card130 when both are held.
    if (this.model.hasCard(Card.Card131)) return EmBulletType.RayShock;
    return this.model.hasCard(Card.Card130) ? EmBulletType.ScanningRay : EmBulletType.PulsedLaser;
  }
}
