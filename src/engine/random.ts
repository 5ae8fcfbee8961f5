let state = (Date.now() ^ 0x9e3779b9) >>> 0;

/** Seeds the game's random number generator, so a run can be reproduced. */
export function seed(value: number): void {
  state = value >>> 0;
}

/** Returns a random number in [0, 1). */
export function random(): number {
  state = (state + 0x6d2b79f5) >>> 0;
  let t = state;
  t = Math.imul(t ^ (t >>> 15), t | 1);
  t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
  return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
}

/** Returns a random integer in [min, max). */
export function randomInt(min: number, max: number): number {
  return min + Math.floor(random() * (max - min));
}
