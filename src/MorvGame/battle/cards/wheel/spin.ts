import { randomInt } from '#engine/random';
import { MathUtils } from '#main/core/util/MathUtils';

export const SLOTS = 8;
export const SLOT_ANGLE = 360 / SLOTS;

const MOST_WINS = 3;
const MOST_TRIES = 10;

/** Returns the slot under a pointer that turns clockwise, to negative angles. Slot 0 is at the top. */
export function slotAt(angle: number): number {
  return Math.floor((Math.abs((angle % 360) - SLOT_ANGLE / 2) % 360) / SLOT_ANGLE);
}

/** Returns how many degrees the pointer turns, trying to avoid the slots already won. */
export function spinLength(from: number, won: readonly number[]): number {
  const least = 360 * MathUtils.makeRandomFloat(14, 10);
  let length = MathUtils.makeRandomFloat(least * MathUtils.makeRandomFloat(2, 1), least);
  for (let tries = 0; tries < MOST_TRIES && won.includes(slotAt(from - length)); tries++) {
    length += MathUtils.makeRandomFloat(300, SLOT_ANGLE);
  }
  return length;
}

/** Draws how many cards are won, given the weights of one card, two and so on. More than three count as one. */
export function drawWinCount(weights: readonly number[]): number {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let roll = randomInt(0, total);
  for (const [i, weight] of weights.slice(0, MOST_WINS).entries()) {
    if (roll < weight) return i + 1;
    roll -= weight;
  }
  return 1;
}

export function drawFreeSlot(won: readonly number[]): number {
  let slot = randomInt(0, SLOTS);
  while (won.includes(slot)) slot = randomInt(0, SLOTS);
  return slot;
}
