import { isGone } from '#engine/isGone';
import { type Ease, type EasingName, easings } from '#engine/motion/easing';
import { stage } from '#engine/Stage';

/** The numeric fields of a target that a tween can animate. */
export type Goals<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

export interface TweenOptions<T> {
  easing?: EasingName | Ease;
  /** Called after every update, with the progress from 0 to 1. */
  onUpdate?: (target: T, progress: number) => void;
}

interface Step<T> {
  begin(target: T): void;
  /** Advances by `dt`. Returns the leftover time, or -1 while still running. */
  advance(target: T, dt: number): number;
}

/** A chain of animation steps on one target, in game time. Build it, then `start` it. */
export class Tween<T extends object> {
  private readonly steps: Step<T>[] = [];
  private at = 0;
  private begun = false;
  private rounds = 1;
  private roundsLeft = 1;
  /** Changes on every start and stop, so the chain can detect that one of its callbacks did either. */
  private run = 0;
  private _tag = 0;

  constructor(readonly target: T) {}

  /** Animates numeric fields to absolute values. */
  to(seconds: number, goals: Goals<T>, options: TweenOptions<T> = {}): this {
    return this.add(new Move(seconds, goals as Record<string, number>, false, options));
  }

  /** Animates numeric fields by relative amounts. Concurrent `by` tweens add up. */
  by(seconds: number, goals: Goals<T>, options: TweenOptions<T> = {}): this {
    return this.add(new Move(seconds, goals as Record<string, number>, true, options));
  }

  set(goals: Goals<T>): this {
    return this.call(() => Object.assign(this.target, goals));
  }

  delay(seconds: number): this {
    return this.add(new Move<T>(seconds, {}, true, {}));
  }

  call(callback: (target: T) => void): this {
    return this.add({
      begin: () => {},
      advance: (target, dt) => {
        callback(target);
        return dt;
      },
    });
  }

  /** Runs other chains in parallel and continues when the last one ends. */
  parallel(...tweens: Tween<T>[]): this {
    return this.add({
      begin: () => {
        for (const tween of tweens) tween.rewind();
      },
      advance: (_target, dt) => {
        let left = dt;
        for (const tween of tweens) left = Math.min(left, tween.advance(dt));
        return left;
      },
    });
  }

  /** Runs the whole chain `times` times. */
  repeat(times: number): this {
    this.rounds = times;
    return this;
  }

  forever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  tag(tag: number): this {
    this._tag = tag;
    return this;
  }

  start(): this {
    this.rewind();
    running.add(this as unknown as Tween<object>);
    return this;
  }

  stop(): void {
    this.run++;
    running.delete(this as unknown as Tween<object>);
  }

  get isRunning(): boolean {
    return running.has(this as unknown as Tween<object>);
  }

  /** Stops all tweens of a target, or only those with the given tag. */
  static stopAll(target: object, tag?: number): void {
    for (const tween of running) {
      if (tween.target === target && (tag === undefined || tween._tag === tag)) tween.stop();
    }
  }

  static stopEverything(): void {
    for (const tween of running) tween.stop();
  }

  /** Returns the leftover time on completion, or -1 while still running. Stops if the target is destroyed. */
  advance(dt: number): number {
    let left = dt;
    let leftAtRoundStart = Number.NaN;
    while (this.roundsLeft > 0 && !isGone(this.target)) {
      if (this.at === this.steps.length) {
        this.at = 0;
        this.roundsLeft--;
        // A zero-length chain repeats once per frame.
        if (left === leftAtRoundStart) return this.roundsLeft > 0 ? -1 : left;
        leftAtRoundStart = left;
        continue;
      }
      const step = this.steps[this.at];
      if (!this.begun) step.begin(this.target);
      this.begun = true;
      const { run } = this;
      const rest = step.advance(this.target, left);
      if (rest < 0 || run !== this.run) return -1;
      left = rest;
      this.begun = false;
      this.at++;
    }
    return left;
  }

  private rewind(): void {
    this.run++;
    this.at = 0;
    this.begun = false;
    this.roundsLeft = this.rounds;
  }

  private add(step: Step<T>): this {
    this.steps.push(step);
    return this;
  }
}

/** A step that interpolates numeric fields over time. */
class Move<T extends object> implements Step<T> {
  private readonly ease: Ease;
  private readonly fields: string[];
  private readonly from: number[] = [];
  private passed = 0;
  private done = 0;

  constructor(
    private readonly seconds: number,
    private readonly goals: Record<string, number>,
    private readonly relative: boolean,
    private readonly options: TweenOptions<T>,
  ) {
    const { easing = 'linear' } = options;
    this.ease = typeof easing === 'string' ? easings[easing] : easing;
    this.fields = Object.keys(goals);
  }

  begin(target: T): void {
    const values = target as Record<string, number>;
    this.passed = 0;
    this.done = 0;
    for (let i = 0; i < this.fields.length; i++) this.from[i] = values[this.fields[i]];
  }

  advance(target: T, dt: number): number {
    const values = target as Record<string, number>;
    this.passed += dt;
    const time = this.seconds > 0 ? Math.min(1, this.passed / this.seconds) : 1;
    const share = time < 1 ? this.ease(time) : 1;
    for (let i = 0; i < this.fields.length; i++) {
      const field = this.fields[i];
      const goal = this.goals[field];
      if (this.relative) values[field] += goal * (share - this.done);
      else values[field] = time < 1 ? this.from[i] + (goal - this.from[i]) * share : goal;
    }
    this.done = share;
    this.options.onUpdate?.(target, share);
    return time < 1 ? -1 : Math.max(0, this.passed - this.seconds);
  }
}

/** In start order. */
const running = new Set<Tween<object>>();

export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);

stage.addSystem('motion', (dt) => {
  for (const each of [...running]) {
    if (!running.has(each)) continue;
    try {
      if (each.advance(dt) >= 0) running.delete(each);
    } catch (error) {
      running.delete(each);
      console.error(error);
    }
  }
});
