import type { Color } from '#engine/color';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { BulletState } from '#game/battle/CombatConst';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { TURN } from '#game/battle/longFrame';
import type { CBulletModel } from '#game/skills/CBulletModel';
import type { CBulletView } from '#game/skills/CBulletView';
import { EmBulletType } from '#game/skills/SkillConst';
import type { SoundId } from '#main/core/audio/EmSoundConfig';
import { GlobalSoundCtrl, loadClip } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';

export enum ShowLayer {
  /** Above the enemies. */
  Skill = 1,
  /** Depth-sorted with the enemies. */
  Field = 2,
  /** On the ground, under the enemies. */
  Debuff = 3,
}

/** The collider names of the battlefield's edges. */
export const EdgeWall = {
  Left: 'WallLeft<BoxCollider2D>',
  Right: 'WallRight<BoxCollider2D>',
  Top: 'WallTop<BoxCollider2D>',
  Bottom: 'WallBottom<BoxCollider2D>',
} as const;

/** The length of a stretched arc or beam along its +x axis, at scale 1. */
export const BEAM_LENGTH = 512;

/** A projectile ends at this distance from the battlefield's origin. */
const FARTHEST = 2560;
const MOST_SOUNDS = 4;
const SLOW_STEP_MS = 1;

const ROUNDING = 1e-9;

/**
 * Returns the seconds from pulse to pulse: two turns more than the whole turns of the interval. Frames of another
 * length keep to it on average, so no speed of the game adds pulses.
 */
function pulsePeriod(interval: number): number {
  return (Math.floor(interval / TURN + ROUNDING) + 2) * TURN;
}

/**
 * The state machine and hit logic of a projectile. It runs on the skill system's updates, while its view
 * reports contacts on every frame. Once `isDead()`, its node belongs to the pool: don't touch the view.
 */
export abstract class CBulletCtrl<View extends CBulletView = CBulletView> {
  readonly bulletType: EmBulletType;
  showLayer = ShowLayer.Skill;
  protected _state = BulletState.Idle;

  constructor(
    readonly model: CBulletModel,
    readonly view: View,
  ) {
    this.bulletType = model.bulletType;
    view.setCtrl(this);
  }

  setShowLayer(layer: ShowLayer): void {
    this.showLayer = layer;
  }

  getPosition(): Readonly<Point> {
    return this.model.position;
  }

  getToward(): Readonly<Point> {
    return this.model.toward;
  }

  isStart(): boolean {
    return this._state !== BulletState.Idle;
  }

  /** Stays true after the projectile has been removed. */
  isDead(): boolean {
    return this._state >= BulletState.Dead;
  }

  /** Places, scales and turns the view, and chooses its look. */
  abstract viewOnLoaded(): void;

  viewOnStart(): void {
    if (!this.isDead()) this._state = BulletState.Delay;
  }

  doUpdate(dt: number): void {
    switch (this._state) {
      case BulletState.Idle:
        this.doStateIdle(dt);
        break;
      case BulletState.Delay:
        if (this.model.delay > 0) this.model.updateDelay(dt);
        else this.doStateActive(dt);
        break;
      case BulletState.Working:
        this.doStateWorking(dt);
        break;
      case BulletState.Waiting:
        this.doStateWaiting(dt);
        break;
      case BulletState.Dead:
        this.doStateDead(dt);
        break;
      case BulletState.WaitingDestroy:
        this.doStateWaitingDestroy(dt);
        break;
    }
  }

  /** Resolves one contact. */
  hitTheTarget(enemyUniqueId: number): void {
    const enemy = this.findVictim(enemyUniqueId);
    if (!enemy) return;
    this.strike(enemy);
    this.afterHit(enemy);
    this.endIfAbsorbed(enemy);
  }

  collisionWithWall(wallName: string): void {
    if (wallName === EdgeWall.Left || wallName === EdgeWall.Right) this.endAtSideWall();
  }

  /** Ends the projectile; its skill is told on the next update. */
  disappear(): void {
    if (!this.isDead()) this._state = BulletState.Dead;
  }

  /** For kinds whose life a kill can lengthen. */
  increaseDuration(_seconds: number): void {}

  /** Returns the node without telling the skill. */
  removeWithGameEnd(): void {
    this.view.doDestroy();
    this.doDestroy();
  }

  doDestroy(): void {
    this.model.doDestroy();
    this._state = BulletState.End;
  }

  /** Plays on the projectile's own audio source, so a looping sound ends with it. */
  playEffect(id: SoundId, loop = false): void {
    if (DebugSwitch.isMute || !Core.audio.switchEffect) return;
    if (++GlobalSoundCtrl.effectAudioCount > MOST_SOUNDS) return;
    loadClip(id, (clip) => {
      const { audio } = this.view;
      if (!audio) return;
      audio.stop();
      if (!Core.audio.switchEffect) return;
      audio.volume = Core.audio.volumeEffect;
      if (!loop) return audio.playOneShot(clip);
      audio.clip = clip;
      audio.loop = true;
      audio.play();
    });
  }

  protected doStateIdle(_dt: number): void {}

  /** Runs once, when the delay is over. */
  protected doStateActive(_dt: number): void {
    this._state = BulletState.Working;
  }

  protected doStateWorking(_dt: number): void {}

  protected doStateWaiting(_dt: number): void {}

  protected doStateDead(_dt: number): void {
    const from = performance.now();
    this._state = BulletState.WaitingDestroy;
    this.view.doDestroy();
    this.model.skill.bulletCompleted(this);
    const spent = performance.now() - from;
    if (spent > SLOW_STEP_MS && DebugSwitch.isDebugging)
      console.log(`[CBulletCtrl] ending ${EmBulletType[this.bulletType]} took ${spent.toFixed(1)} ms`);
  }

  protected doStateWaitingDestroy(_dt: number): void {
    this.doDestroy();
    Combat.skillSystem.removeBullet(this);
  }

  /** Moves the view to the model's position and turns it towards the target position. */
  protected placeAndAim(): void {
    this.view.setPosition(this.model.position);
    this.model.calcToward();
    this.view.setRotate(this.model.rotationTo);
  }

  /** Flies straight on. */
  protected doMove(dt: number): void {
    const { position, toward, speed } = this.model;
    position.x += toward.x * speed * dt;
    position.y += toward.y * speed * dt;
    this.view.glideTo(position);
    if (position.x ** 2 + position.y ** 2 > FARTHEST ** 2) this.disappear();
  }

  /** Whether its last pulse has begun. */
  protected get isSpent(): boolean {
    return this.model.currentDamageCount >= this.model.damageCount;
  }

  /**
   * Advances the damage pulses, each of which hits every enemy inside the collider once. Returns true in the
   * update that begins a pulse.
   */
  protected pulse(dt: number): boolean {
    const { model, view } = this;
    if (this.isSpent) return false;
    const left = model.currentDamageCountDown;
    const isDue = left <= ROUNDING;
    model.currentDamageCountDown = (isDue ? left + pulsePeriod(model.damageInterval) : left) - dt;
    if (isDue) {
      view.clearEnemy();
      view.startOnceDamage();
      model.currentDamageCount++;
      model.resetDurationOfDamage();
    } else if (model.durationOfDamage > 0) {
      model.durationOfDamage -= dt;
      if (model.durationOfDamage <= 0) view.stopDamage();
    }
    return isDue;
  }

  /** Blasts override this to run out their time instead, since a dead projectile drops its queued hits. */
  protected endAtSideWall(): void {
    this.disappear();
  }

  /** Ends a blast or a last pulse, which is too short for the view to work off a crowd frame by frame. */
  protected finish(): void {
    this.view.flushHits();
    this.disappear();
  }

  /** Returns the enemy if this projectile hits it now. */
  protected findVictim(enemyUniqueId: number): CEnemyCtrl | undefined {
    if (this.isDead() || this.model.excludeEnemies.includes(enemyUniqueId)) return undefined;
    const enemy = Combat.enemySystem.getEnemyByUniqueId(enemyUniqueId);
    return enemy && this.canHit(enemy) ? enemy : undefined;
  }

  /** Rolls the enemy's dodge. */
  protected canHit(enemy: CEnemyCtrl): boolean {
    const { skill } = this.model;
    return !enemy.canAvoidanceSkills(skill.model) && skill.canAttackTheEnemy(enemy);
  }

  /** Hurts the enemy and reports the hit to the skill. */
  protected strike(enemy: CEnemyCtrl): void {
    const { skill } = this.model;
    const { damage, crit } = Combat.combatSystem.calcSkillDamage(this, enemy);
    this.hurt(enemy, damage, crit);
    skill.hitTheTarget(this, enemy);
    if (enemy.isDead()) skill.targetDead(this, enemy);
    skill.showCollisionEffect(enemy.getWeaknessPointPosition());
  }

  /** Kinds that scale or repeat the damage override this. */
  protected hurt(enemy: CEnemyCtrl, damage: number, crit: boolean | null): void {
    this.model.skill.model.hurt(enemy, damage, crit);
  }

  /** Follows each hit. Kinds that stop at enemies call `usePenetration` here. */
  protected afterHit(_enemy: CEnemyCtrl): void {}

  /** Pierces the enemy if it can, and ends the projectile otherwise. */
  protected usePenetration(enemy: CEnemyCtrl): void {
    const { model } = this;
    if (enemy.canBeIntercepted(model.skill.model)) model.penetrate = 0;
    if (model.penetrate > 0) {
      model.penetrate--;
      return;
    }
    this.view.stopDamage();
    this.disappear();
  }

  /** The others that it has met by then are still hit. */
  protected endIfAbsorbed(enemy: CEnemyCtrl): void {
    if (enemy.canBeAbsorbed(this.model.skill.model)) this.finish();
  }

  /** Draws a circle around the node while the developer panel shows skill ranges. */
  protected showRange(radius: number, color?: Color): void {
    if (GM.SHOWSKILLRANGE) GM.tools?.createRange(this.view.node, radius, color);
  }

  // Nothing calls the members below

  getSequenceNumber(): number | undefined {
    return this.model.sequenceNumber;
  }
}
