import { randomInt } from '#engine/random';

/** Generates a guest account name from a letter, the day and the second; unique enough for one device. */
export function makeAccount(): string {
  const now = new Date();
  const two = (value: number) => String(value).padStart(2, '0');
  return String.fromCharCode(97 + randomInt(0, 26)) + two(now.getDate()) + two(now.getSeconds());
}
