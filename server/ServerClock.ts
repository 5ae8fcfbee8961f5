import { DAY, HOUR, WEEK } from '#main/core/time/seconds';

/** The server's time, in seconds, and its calendar. Tests move it to reach a new day or week. */
export class ServerClock {
  private shift = 0;
  private held?: number;

  /** @param timeZone offset from UTC in hours */
  constructor(readonly timeZone: number) {}

  get now(): number {
    return (this.held ?? Math.floor(Date.now() / 1000)) + this.shift;
  }

  /** The start of today. */
  get today(): number {
    return this.dayOf(this.now);
  }

  /** The start of this week, a Monday. */
  get week(): number {
    return this.weekOf(this.now);
  }

  get nextWeek(): number {
    return this.week + WEEK;
  }

  /** The start of the next month. */
  get nextMonth(): number {
    const date = new Date((this.now + this.timeZone * HOUR) * 1000);
    return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1) / 1000 - this.timeZone * HOUR;
  }

  /** The start of the day that contains `moment`. */
  dayOf(moment: number): number {
    return this.dayNumber(moment) * DAY - this.timeZone * HOUR;
  }

  /** The start of the week that contains `moment`. */
  weekOf(moment: number): number {
    const daysSinceMonday = (this.dayNumber(moment) + 3) % 7; // Day 0, 1 January 1970, was a Thursday.
    return this.dayOf(moment) - daysSinceMonday * DAY;
  }

  /** Freezes the clock while `work` runs, so midnight never falls inside a transaction. */
  hold<T>(work: () => T): T {
    const outer = this.held;
    this.held = this.now - this.shift;
    try {
      return work();
    } finally {
      this.held = outer;
    }
  }

  /** Jumps to `moment` and keeps running from there. */
  set(moment: number): void {
    this.shift += moment - this.now;
  }

  advance(seconds: number): void {
    this.shift += seconds;
  }

  private dayNumber(moment: number): number {
    return Math.floor((moment + this.timeZone * HOUR) / DAY);
  }
}
