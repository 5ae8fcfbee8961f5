/*
 * Drives a beam in one of two modes, fixed by its type. A standing beam aims at its target and
 * deals damage in pulses, telling the skill about each new pulse and sometimes aiming again after
 * an empty one. A sweeping beam ignores targets and turns between two angles, once or there and
 * back. In both modes, hits pass through hitTheTarget and then hurt, which scales the damage by
 * beam type and by how often this beam has hit that enemy.
 */
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CBeamCtrl } from '#game/skills/beams/CBeamCtrl';
import { ShowLayer } from '#game/skills/CBulletCtrl';
import { CPulsedLaserView } from '#game/skills/pulsedLaser/CPulsedLaserView';
import type { CSPulsedLaserCtrl } from '#game/skills/pulsedLaser/CSPulsedLaserCtrl';
import { EmSkillUpgradeEffect as Effect, EmBulletType } from '#game/skills/SkillConst';
import type { BulletKind } from '#game/skills/volley';

export const RefractionTrigger = { Plain: 1258, Stronger: 1259 } as const;

/**
 * Thousandths, used when the trigger's own value is 0 or absent.
 */
const DEFAULT_REFRACTION_BONUS = 200;
const LENGTH_SCALE = 4;
const THIN_BEAM_PULSES = 2;
/**
 * A sweep turns from 40 to 140 degrees in 3.5 seconds.
 */
const SWEEP = { seconds: 3.5, right: 40, left: 140 };
/**
 * CSPulsedLaserCtrl.skillBulletMove ignores the position, so a constant is enough.
 */
const ORIGIN: Readonly<Point> = { x: 0, y: 0 };

const sweepingTypes = [
  EmBulletType.ScanningRay,
  EmBulletType.XRayScanning,
  EmBulletType.XRayScanningWallSkinSkill,
];
const thinTypes = [EmBulletType.UnreinforcedLaser, EmBulletType.ARefractedLaserBeam];

/** A beam across the whole field. It either stands and pulses, or sweeps and hits each enemy once. */
export class CPulsedLaserCtrl extends CBeamCtrl<CPulsedLaserView> {
  /**
   * This initializer reads bulletType, so the base constructor must have made it available by
   * then.
   */
  private readonly isSweep = sweepingTypes.includes(this.bulletType);
  /** Seconds into the current sweep. */
  private _totalTime = FRACTIONAL_ZERO;
  /**
   * The two angles are swapped by reverse, so the names tell the direction of travel and not left
   * or right.
   */
  private _startAngle = SWEEP.right;
  private _endAngle = SWEEP.left;
  /** Whether a return sweep is still to come. */
  private _turnback = false;
  /** True while the current pulse has met no enemy. */
  private _allDead = false;
  /** Hits by the enemy's unique id. */
  private readonly _enemies = new Map<number, number>();
  /**
   * An unreinforced laser enters each enemy it hits here, so its second pulse spares them.
   */
  private readonly _excludes = new Set<number>();

  override viewOnLoaded(): void {
    const { model, view, bulletType } = this;
    // The scale must be set before showByBulletType, which reads it from the node to undo the
    // stretch of the muzzle.
    view.setScale(LENGTH_SCALE, this.skill.model.getWidthFactor(bulletType));
    if (this.isSweep) this.placeSweep();
    else this.placeAndAim();
    view.showByBulletType(bulletType);
    if (thinTypes.includes(bulletType)) model.damageCount = THIN_BEAM_PULSES;
    this.playEffect('S4', true);
  }

  override viewOnStart(): void {
    super.viewOnStart();
    // A sweep opens its damage once here; turnBack opens it again for the way back.
    if (this.isSweep) this.view.startOnceDamage();
  }

  override hitTheTarget(enemyUniqueId: number): void {
    if (this._excludes.has(enemyUniqueId)) return;
    if (this.bulletType === EmBulletType.UnreinforcedLaser) this._excludes.add(enemyUniqueId);
    // This pulse has met somebody, so advancePulses won't look for a new target.
    this._allDead = false;
    super.hitTheTarget(enemyUniqueId);
  }

  protected override doStateWorking(dt: number): void {
    if (this.isSweep) this.sweep(dt);
    else if (this.isSpent) this.finish();
    else this.advancePulses(dt);
  }

  protected override hurt(enemy: CEnemyCtrl, damage: number, crit: boolean | null): void {
    // The hit is counted before the ramp is worked out, so an enemy's first hit passes 1. Without
    // the upgrade, growth is 0.
    const hits = (this._enemies.get(enemy.uniqueId) ?? 0) + 1;
    this._enemies.set(enemy.uniqueId, hits);
    const growth = this.skill.model.getSkillUpgradeEffect(Effect.Effect12702)?.attr1 ?? 0;
    super.hurt(enemy, damage * this.damageShare() * this.ramp(hits, growth), crit);
  }

  private get skill(): CSPulsedLaserCtrl {
    // The cast holds as long as these beams are created by CSPulsedLaserCtrl. Its import is
    // type-only, since that module imports this one at run time.
    return this.model.skill as CSPulsedLaserCtrl;
  }

  private damageShare(): number {
    if (this.bulletType === EmBulletType.ScanningRay)
      return this.skill.model.sweepShare(this.model.damageCount);
    // A ratio of 500 thousandths halves the damage.
    if (this.bulletType === EmBulletType.XRayScanning) return this.model.damageRatio / 1000;
    if (this.bulletType !== EmBulletType.ARefractedLaserBeam) return 1;
    const trigger = this.skill.getTrigger(RefractionTrigger.Stronger);
    // A trigger value of 300 gives 1.3. A value of 0 counts as absent and gives 1.2 through the
    // default.
    return trigger ? 1 + (trigger.value() || DEFAULT_REFRACTION_BONUS) / 1000 : 1;
  }

  private advancePulses(dt: number): void {
    const { model, skill } = this;
    // Read before pulse advances the timers; otherwise the moment when the damage window closes
    // could not be noticed.
    const wasHitting = model.durationOfDamage > 0;
    if (this.pulse(dt)) {
      // Each new pulse is assumed to be empty until hitTheTarget says otherwise. The skill then
      // forgets earlier hits and may fire a thin laser.
      this._allDead = true;
      skill.clearHitTarget();
      // The window has just closed, nobody was hit and no hit is waiting to be handled, so the
      // beam may turn to another enemy.
      skill.skillBulletMove(ORIGIN, this.bulletType);
    } else if (wasHitting && model.durationOfDamage <= 0 && this._allDead && !this.view.hasHitsWaiting)
      this.aimAgain();
  }

  private aimAgain(): void {
    const { skill, bulletType } = this;
    if (!skill.isMainPulsedLaserBullet(bulletType)) return;
    if (!skill.model.checkSkillUpgradeEffect(Effect.Effect12701)) return;
    const enemy = skill.getOneEnemy(bulletType);
    // With nobody to aim at, the beam keeps its direction.
    if (!enemy) return;
    this.model.setTarget(enemy, true);
    this.placeAndAim();
  }

  private placeSweep(): void {
    const { model, view, bulletType } = this;
    // Odd numbers start on the left: 1001 goes from 140 to 40 degrees, 1002 from 40 to 140.
    if (bulletType === EmBulletType.XRayScanningWallSkinSkill && (model.sequenceNumber ?? 0) % 2)
      this.reverse();
    this._turnback =
      bulletType === EmBulletType.ScanningRay && this.skill.model.checkSkillUpgradeEffect(Effect.Effect12706);
    view.setPosition(model.position);
    view.setRotateByAngle(this._startAngle);
  }

  private sweep(dt: number): void {
    this._totalTime += dt;
    const progress = this._totalTime / SWEEP.seconds;
    // After 1.75 seconds progress is 0.5 and the beam stands at 90 degrees. Past 1 it is no longer
    // turned, but either goes back or ends.
    if (progress <= 1)
      this.view.setRotateByAngle(this._startAngle + (this._endAngle - this._startAngle) * progress);
    else if (this._turnback) this.turnBack();
    else this.finish();
  }

  private turnBack(): void {
    // The flag is cleared first so that the return sweep ends the beam instead of turning again.
    this._turnback = false;
    this._totalTime = 0;
    this.reverse();
    // A new round of damage lets the return sweep hit the same enemies. Their counts in _enemies
    // are kept, so such a hit counts as the second.
    this.view.startOnceDamage();
  }

  private reverse(): void {
    [this._startAngle, this._endAngle] = [this._endAngle, this._startAngle];
  }
}

export const pulsedBeam: BulletKind<CPulsedLaserCtrl> = {
  prefab: 'prefab/combat/Bullet/PulsedLaser',
  View: CPulsedLaserView,
  Ctrl: CPulsedLaserCtrl,
  layer: ShowLayer.Skill,
};
