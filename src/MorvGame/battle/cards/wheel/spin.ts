import { randomInt } from '#engine/random';
import { MathUtils } from '#main/core/util/MathUtils';

export const SLOTS = 8;
export const SLOT_ANGLE = 360 / SLOTS;

const MOST_WINS = 3;
/** How far from a slot's middle the pointer stops at most, in slots. */
const FARTHEST_STOP = 0.25;

/** Returns the slot under a pointer that turns clockwise, to negative angles. Slot 0 is at the top. */
export function slotAt(angle: number): number {
  return Math.floor((Math.abs((angle % 360) - SLOT_ANGLE / 2) % 360) / SLOT_ANGLE);
}

/** Returns how many degrees the pointer turns until it stops somewhere in the slot. */
export function spinLength(from: number, slot: number): number {
  const least = MathUtils.makeRandomFloat(14, 10);
  const turns = Math.floor(MathUtils.makeRandomFloat(least * MathUtils.makeRandomFloat(2, 1), least));
  const end = SLOT_ANGLE * (slot + MathUtils.makeRandomFloat(FARTHEST_STOP, -FARTHEST_STOP));
  return 360 * turns + ((from + end + 720) % 360);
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

export function drawSlots(count: number): number[] {
  const left = [...Array(SLOTS).keys()];
  return Array.from({ length: count }, () => left.splice(randomInt(0, left.length), 1)[0]);
}
