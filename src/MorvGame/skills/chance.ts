import { randomInt } from '#engine/random';

/** Returns true with the given chance in thousandths. */
export function rolls(perMille: number): boolean {
  return randomInt(0, 1000) < perMille;
}
