/*
 * Checks the wheel's arithmetic: which slot an angle means, where spins end, and how many cards
 * are won.
 */
import { expect, it } from 'vitest';
import { seed } from '#engine/random';
import { drawWinCount, SLOTS, slotAt, spinLength } from '#game/battle/cards/wheel/spin';

const TRIALS = 4000;

it('the slots run clockwise from the top', () => {
  // Eight slots of 45 degrees, centred on their angles: the first ends at -22.5, and -765 is two
  // turns and 45 degrees.
  expect([0, -22, -23, -90, -337, -338, -765].map(slotAt)).toEqual([0, 0, 1, 2, 7, 0, 1]);
});

it.each([0, -100, -359.9])('from %i degrees, a spin ends well inside the slot that it is given', (from) => {
  seed(1);
  for (let i = 0; i < 500; i++) {
    const length = spinLength(from, i % SLOTS);
    const end = (from - length) % 360;
    // Ten degrees to either side must still be the same slot.
    const slots = [end - 10, end, end + 10].map((angle) => slotAt(angle - 360));
    expect([...slots, length > 3600]).toEqual([i % SLOTS, i % SLOTS, i % SLOTS, true]);
  }
});

// The fourth weight counts towards one card: 60 + 5 of 100 gives 0.65.
it.each([
  [
    [60, 25, 10, 5],
    [0.65, 0.25, 0.1],
  ],
  [
    [0, 0, 0, 1],
    [1, 0, 0],
  ],
  [[], [1, 0, 0]],
])('weights %j win one, two and three cards with chances %j', (weights, chances) => {
  seed(1);
  const counts = Array.from({ length: TRIALS }, () => drawWinCount(weights));
  for (const [i, chance] of chances.entries()) {
    expect(Math.abs(counts.filter((count) => count === i + 1).length / TRIALS - chance)).toBeLessThan(0.025);
  }
});
