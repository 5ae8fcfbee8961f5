const HOUR = 3600;
const DAY = 24 * HOUR;

/** The server's time in seconds and its calendar. Tests move it to see a new day or week. */
export class ServerClock {
  private shift = 0;

  /** @param timeZone hours from universal time */
  constructor(readonly timeZone: number) {}

  get now(): number {
    return Math.floor(Date.now() / 1000) + this.shift;
  }

  /** The start of today. */
  get today(): number {
    return this.dayOf(this.now);
  }

  /** The start of this week, a Monday. */
  get week(): number {
    const daysSinceMonday = (this.dayNumber(this.now) + 3) % 7; // day 0, 1 January 1970, was a Thursday
    return this.today - daysSinceMonday * DAY;
  }

  /** The start of the day that holds a moment. */
  dayOf(moment: number): number {
    return this.dayNumber(moment) * DAY - this.timeZone * HOUR;
  }

  /** Goes on from another moment. */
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
