let state = (Date.now() ^ 0x9e3779b9) >>> 0;

/** Restarts the one source of chance, so that a run can be repeated. */
export function seed(value: number): void {
  state = value >>> 0;
}

/** A number from 0 (included) to 1 (excluded). */
export function random(): number {
  state = (state + 0x6d2b79f5) >>> 0;
  let t = state;
  t = Math.imul(t ^ (t >>> 15), t | 1);
  t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
  return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
}

/** A whole number from `min` (included) to `max` (excluded). */
export function randomInt(min: number, max: number): number {
  return min + Math.floor(random() * (max - min));
}
