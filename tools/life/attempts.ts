// What a life's campaign battles tell.
import type { Attempt } from './Diary';

/** Returns the first battle at each level. */
export function firstAttempts(attempts: readonly Attempt[]): Attempt[] {
  return [...new Map([...attempts].reverse().map((attempt) => [attempt.level, attempt])).values()];
}

/** Returns the share of levels that were won at the first attempt. */
export function firstWins(attempts: readonly Attempt[]): number {
  const first = firstAttempts(attempts);
  return first.filter(({ won }) => won).length / first.length;
}

/** Returns the days that each level took after the one before it, or after the first battle, whether or not it was passed. */
export function stops(attempts: readonly Attempt[]): { level: number; days: number }[] {
  const wins = attempts.filter(({ won }) => won);
  const marks = [attempts[0], ...wins, attempts.at(-1)!].map(({ level, day, hour }) => ({
    level,
    time: day + hour / 24,
  }));
  return marks.slice(1).map(({ level, time }, i) => ({ level, days: time - marks[i].time }));
}

/** Returns the day on which a level was passed. */
export function dayOf(level: number, attempts: readonly Attempt[]): number | undefined {
  return attempts.find((attempt) => attempt.won && attempt.level === level)?.day;
}
