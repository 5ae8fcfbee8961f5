import { randomInt } from '#engine/random';

/** Returns true with the given chance in thousandths. */
export function rolls(perMille: number): boolean {
  return randomInt(0, 1000) < perMille;
}

/** Like `rolls`, but the draw may equal the value, so even 0 wins once in a thousand. */
export function rollsAtMost(perMille: number): boolean {
  return rolls(perMille + 1);
}
