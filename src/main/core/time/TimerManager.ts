import { Component } from '#engine/Component';
import { GameTime } from '#main/core/time/GameTime';
import { Timer } from '#main/core/time/Timer';
import { StringUtil } from '#main/core/util/StringUtil';

interface Registration {
  timer: Timer;
  object: unknown;
  /** Total number of steps; 0 repeats forever. */
  period: number;
  executeTimes: number;
  immediately: boolean;
  onStep?: () => void;
  onComplete?: () => void;
  startTime?: number;
}

/** Repeating timers on game time, and the server clock in milliseconds; exposed as `Core.timer`. */
export class TimerManager extends Component {
  private readonly times = new Map<string, Registration>();
  private readonly initTime = Date.now();
  private serverTime = 0;

  /**
   * Calls `onStep` every `step` seconds. If `period` is above 0, the timer ends after that many steps, and
   * the last step calls `onComplete` instead. `immediately` adds a call on the next frame.
   */
  register(
    object: unknown,
    step: number,
    period: number,
    onStep?: (() => void) | null,
    onComplete?: (() => void) | null,
    immediately = false,
  ): string {
    const id = StringUtil.guid();
    this.times.set(id, {
      timer: new Timer(step),
      object,
      period,
      executeTimes: 0,
      immediately,
      onStep: onStep ?? undefined,
      onComplete: onComplete ?? undefined,
    });
    return id;
  }

  unRegister(id: string): void {
    this.times.delete(id);
  }

  update(dt: number): void {
    this.serverTime += 1000 * dt;
    for (const [id, entry] of [...this.times]) if (this.times.has(id)) this.advance(id, entry, dt);
  }

  /** An omitted or zero time leaves the clock unchanged. */
  setServerTime(milliseconds?: number): number {
    if (milliseconds) this.serverTime = milliseconds;
    return this.serverTime;
  }

  format(pattern: string, date: Date): string {
    return GameTime.Format(date, pattern);
  }

  /** Milliseconds since the component was created. */
  getTime(): number {
    return this.getLocalTime() - this.initTime;
  }

  getLocalTime(): number {
    return Date.now();
  }

  /** Advances the timers by the steps elapsed since `save`. */
  load(): void {
    for (const [id, entry] of [...this.times]) {
      if (entry.period <= 0) continue;
      const elapsed = this.getTime() - (entry.startTime ?? this.getTime());
      entry.executeTimes += Math.floor(elapsed / 1000 / entry.timer.step);
      entry.startTime = undefined;
      if (entry.executeTimes > entry.period) this.complete(id, entry);
    }
  }

  private advance(id: string, entry: Registration, dt: number): void {
    if (entry.immediately) {
      entry.immediately = false;
      entry.onStep?.call(entry.object);
      return;
    }
    if (!entry.timer.update(dt)) return;
    entry.executeTimes++;
    if (entry.period > 0 && entry.executeTimes >= entry.period) this.complete(id, entry);
    else entry.onStep?.call(entry.object);
  }

  private complete(id: string, entry: Registration): void {
    entry.onComplete?.call(entry.object);
    this.times.delete(id);
  }

  // Nothing calls the members below

  getExecuteTimes(id: string): number {
    return this.times.get(id)?.executeTimes ?? 0;
  }

  getServerTime(): number {
    return this.serverTime;
  }

  /** Records the current time on all finite timers. */
  save(): void {
    for (const entry of this.times.values()) if (entry.period > 0) entry.startTime = this.getTime();
  }
}
