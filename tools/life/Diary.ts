import { DAY, HOUR, MINUTE } from '#main/core/time/seconds';
import type { ServerClock } from '#server/ServerClock';

/** One campaign battle. */
export interface Attempt {
  day: number;
  hour: number;
  /** Minutes of play since the first login. */
  minute: number;
  level: number;
  won: boolean;
  /** The wall's health at the end, in percent. */
  wall: number;
  seconds: number;
  /** When the cards of each wave came, in seconds of fight. */
  hands: readonly number[];
  /** When the wheel of the last boss came. */
  lastWheel?: number;
  power: number;
  attack: number;
}

/** The player's own record of the battles fought, and of the time that went into the game. */
export class Diary {
  readonly attempts: Attempt[] = [];
  /** Battles of all modes. */
  battles = 0;
  private played = 0;
  private sessionStart: number;

  constructor(
    private readonly clock: ServerClock,
    readonly firstDay = clock.today,
  ) {
    this.sessionStart = clock.now;
  }

  get day(): number {
    return Math.round((this.clock.today - this.firstDay) / DAY) + 1;
  }

  private get hour(): number {
    return (this.clock.now - this.clock.today) / HOUR;
  }

  get minutes(): number {
    return (this.played + this.clock.now - this.sessionStart) / MINUTE;
  }

  beginSession(): void {
    this.sessionStart = this.clock.now;
  }

  endSession(): void {
    this.played = this.minutes * MINUTE;
    this.sessionStart = this.clock.now;
  }

  note(battle: Omit<Attempt, 'day' | 'hour' | 'minute'>): void {
    this.attempts.push({ day: this.day, hour: round(this.hour), minute: round(this.minutes), ...battle });
  }

  hoursSince({ day, hour }: Attempt): number {
    return (this.day - day) * 24 + this.hour - hour;
  }

  attemptsAt(level: number): Attempt[] {
    return this.attempts.filter((attempt) => attempt.level === level);
  }
}

const round = (value: number) => Math.round(value * 10) / 10;
