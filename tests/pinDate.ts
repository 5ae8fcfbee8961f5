// The events, seasons and daily resets follow the date, so tests never see the real one.

/** A Saturday, at noon in the test servers' time zone. */
const START = Date.parse('2026-12-26T12:00:00+08:00');

export const TIME_ZONE = 8;

/** Makes `Date.now` start at the same moment in every run, and go on at its usual pace. */
export function pinDate(): void {
  const { now } = Date;
  const shift = START - now();
  Date.now = () => now() + shift;
}
