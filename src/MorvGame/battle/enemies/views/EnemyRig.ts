import type { Color } from '#engine/color';
import type { AnimationState, FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Skeleton } from '#engine/motion/Skeleton';
import { Sprite } from '#engine/widgets/Sprite';
import { woundDyeOf } from '#game/battle/enemies/views/enemyColors';

export type Motion = 'run' | 'attack' | 'idle';

/** Receives the two moments of an attack that the rules depend on. */
export interface AttackListener {
  attackTarget(): void;
  attackFinish(): void;
}

/** What animates an enemy: a skeleton or frame clips. */
export interface EnemyRig {
  play(motion: Motion): void;
  setPaused(paused: boolean): void;
  setTimeScale(scale: number): void;
  /** Shows the dye of its states, and the red of a hit. */
  setLook(dye: Color | null, isHit: boolean): void;
  /** Called every frame. */
  update?(): void;
  dispose(): void;
}

/** The strike is the start of "attack". */
export class SkeletonRig implements EnemyRig {
  constructor(
    private readonly skeleton: Skeleton,
    private readonly listener: AttackListener,
  ) {
    skeleton.on('start', this.onStart, this);
    skeleton.on('complete', this.onComplete, this);
  }

  play(motion: Motion): void {
    this.skeleton.play(motion, motion !== 'attack');
  }

  setPaused(paused: boolean): void {
    this.skeleton.paused = paused;
  }

  setTimeScale(scale: number): void {
    this.skeleton.timeScale = scale;
  }

  setLook(dye: Color | null, isHit: boolean): void {
    this.skeleton.dye = isHit ? woundDyeOf(dye) : dye;
  }

  dispose(): void {
    this.skeleton.events.offOwner(this);
    this.skeleton.clear();
  }

  private onStart(clip: string): void {
    if (clip === 'attack') this.listener.attackTarget();
  }

  private onComplete(clip: string): void {
    if (clip === 'attack') this.listener.attackFinish();
  }
}

/** Seconds into an attack clip at which the blow lands. */
export const FRAME_STRIKE_TIME = 0.8;
const FRAME_WALK_SPEED = 0.3;
const HIT_TINT = '#ffa098';

/** Plays the clips "move" and "attack". An attack clip that is too short for the strike strikes at its end. */
export class FrameRig implements EnemyRig {
  private isStrikeDue = false;

  constructor(
    private readonly animation: FrameAnimation,
    private readonly listener: AttackListener,
  ) {
    animation.on('finished', this.onFinished, this);
  }

  play(motion: Motion): void {
    this.isStrikeDue = motion === 'attack';
    this.animation.play(this.isStrikeDue ? 'attack' : 'move');
  }

  setPaused(paused: boolean): void {
    if (paused) this.animation.pause();
    else this.animation.resume();
  }

  setTimeScale(scale: number): void {
    for (const state of this.animation.allStates)
      state.speed = state.name === 'attack' ? scale : FRAME_WALK_SPEED * scale;
  }

  setLook(_dye: Color | null, isHit: boolean): void {
    const sprite = this.animation.getComponent(Sprite);
    if (sprite) sprite.color = isHit ? HIT_TINT : '#ffffff';
  }

  update(): void {
    if ((this.animation.getState('attack')?.time ?? 0) >= FRAME_STRIKE_TIME) this.strike();
  }

  dispose(): void {
    this.animation.events.offOwner(this);
    this.animation.stop();
  }

  private strike(): void {
    if (!this.isStrikeDue) return;
    this.isStrikeDue = false;
    this.listener.attackTarget();
  }

  private onFinished({ name }: AnimationState): void {
    if (name !== 'attack') return;
    this.strike();
    this.listener.attackFinish();
  }
}
