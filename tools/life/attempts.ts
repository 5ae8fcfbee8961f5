// What a life's campaign battles tell.
import type { Attempt } from './Diary';

/** Returns the share of levels that were won at the first attempt. */
export function firstWins(attempts: readonly Attempt[]): number {
  const first = new Map([...attempts].reverse().map((attempt) => [attempt.level, attempt]));
  return [...first.values()].filter(({ won }) => won).length / first.size;
}

/** Returns the level that took the most days after the one before it, whether or not it was passed. */
export function longestStop(attempts: readonly Attempt[]): { level: number; days: number } {
  const wins = attempts.filter(({ won }) => won);
  const marks = [...wins, attempts.at(-1)!].map(({ level, day, hour }) => ({ level, time: day + hour / 24 }));
  const stops = marks.slice(1).map(({ level, time }, i) => ({ level, days: time - marks[i].time }));
  return stops.reduce((longest, stop) => (stop.days > longest.days ? stop : longest), { level: 1, days: 0 });
}
