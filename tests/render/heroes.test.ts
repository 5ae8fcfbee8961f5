/*
 * Checks the hero outfits against the skin table, the side on which the staff is held, and the
 * bounds of the avatars.
 */
import { expect, it } from 'vitest';
import { avatarOf } from '#bundles/creature/heroes/avatar';
import { outfits } from '#bundles/creature/heroes/outfits';
import { skins } from '#bundles/excel/things/skins';
import { outfitImages } from '#bundles/PropIcon/heroes';
import type { Figure } from '#engine/motion/Figure';

/**
 * Placements are in the order of parts(), so the index of the staff finds its matrix, whose entry
 * 4 is the x offset.
 */
const staffX = (figure: Figure, clip: string) =>
  figure.place(clip, 0.35)[figure.parts().findIndex(({ name }) => name === 'staff')].matrix[4];

it('numbers items and avatars as the table numbers the outfits', () => {
  expect(outfitImages).toEqual(skins.map(({ image }) => image));
});

it.each([...outfits])(
  '%s holds the staff in the right hand, seen from either side',
  (_image, { front, back }) => {
    for (const clip of ['idle', 'run', 'attack', 'dead']) {
      expect(staffX(back, clip), clip).toBeGreaterThan(0);
      // Seen from the front, the right hand is on the viewer's left, hence the negative x.
      expect(staffX(front, clip), clip).toBeLessThan(0);
    }
  },
);

it.each([...outfits])('the avatar of %s is cut to its square', (_image, outfit) => {
  // This reads paths of M, Z and numbers alone. Another command, as in "0H200", gives NaN, and
  // both comparisons fail.
  const numbers = avatarOf(outfit, 128).layers.flatMap((layer) =>
    'path' in layer ? layer.path.split(/[MZ ]/).filter(Boolean).map(Number) : [],
  );
  expect(Math.min(...numbers)).toBeGreaterThanOrEqual(0);
  expect(Math.max(...numbers)).toBeLessThanOrEqual(128);
});
