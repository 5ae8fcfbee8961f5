/*
 * Checks where ServerClock puts the start of the day and week: at 8 hours east, midnight is 16:00
 * UTC, and the week turns on Monday, here 3 March.
 */
import { expect, it } from 'vitest';
import { ServerClock } from '#server/ServerClock';

const at = (time: string) => Date.parse(time) / 1000;

it.each([
  ['2025-03-02T15:59:59Z', '2025-03-01T16:00:00Z', '2025-02-23T16:00:00Z'],
  ['2025-03-02T16:00:00Z', '2025-03-02T16:00:00Z', '2025-03-02T16:00:00Z'],
  ['2025-03-05T03:00:00Z', '2025-03-04T16:00:00Z', '2025-03-02T16:00:00Z'],
])('eight hours east, %s lies in the day from %s and the week from %s', (now, today, week) => {
  const clock = new ServerClock(8);
  clock.set(at(now));
  expect([clock.today, clock.week]).toEqual([at(today), at(week)]);
});
