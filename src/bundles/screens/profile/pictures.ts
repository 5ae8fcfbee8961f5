/*
 * Composes the crests of the title ranks and the small icons of the profile, and registers them by
 * name. A crest is stacked from back to front: wings or a laurel, then a shield with a shrunken
 * icon on it, and a crown on top for the last one. Symmetric shapes are given as one half, which
 * `both` or `whole` completes. The pictures are made by functions, while the drawings behind them
 * are built when the module loads.
 */
import { both, box, type Drawing, flat, form, oval, put, star, stroke, trim, whole } from '#bundles/art/pen';
import { crossedSwords, shield, tower } from '#bundles/icons/arms';
import { bell, cog, friends, letter } from '#bundles/icons/city';
import { arcaneStar } from '#bundles/icons/elements';
import { diamond } from '#bundles/icons/gems';
import { book, wand } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { sun } from '#bundles/icons/money';
import { plumpStar } from '#bundles/icons/signs';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';

/**
 * Scales a drawing around its own origin. Half size suits most shields here, and a factor above 1,
 * as for the crossed swords, makes the drawing stick out from behind the shield.
 */
const device = (drawing: Drawing, scale = 0.5): Drawing => put([0, 0, 0, scale], drawing);

/**
 * Each leaf is set at (40, 42) and then turned around (0, 4), so the four lie on an arc about 58
 * from that point, at turns of 10, -17, -44 and -71.
 */
const laurel = (slot: string): Drawing =>
  both(
    [0, 1, 2, 3].map((i) =>
      put([0, 4, 10 - i * 27], put([40, 42, 52], form(slot, 'M0 10 Q-12 -6 0 -20 Q12 -6 0 10Z'))),
    ),
  );

/**
 * Three feathers from one shoulder at (30, 0). They grow as they rise, with 42, 51 and 60 in the
 * path, and the topmost is painted last.
 */
const wings = (slot: string): Drawing =>
  both(
    [22, -6, -34].map((angle, i) =>
      put([30, 0, angle], form(slot, `M0 -12 Q28 -18 ${42 + i * 9} -10 Q40 14 0 13Z`)),
    ),
  );

/**
 * The half outline starts and ends at x 0, so the two halves meet without a gap.
 */
const crown: Drawing = [
  form('gold', whole('M0 -80 L13 -60 L30 -72 L25 -42 L0 -42')),
  trim('red', oval(0, -53, 5)),
];

/** One for each rank of titles, from the apprentice to the legend. */
const crests: readonly Drawing[] = [
  shield('green', device(book('paper'), 0.46), 'wood'),
  [laurel('green'), shield('blue', device(wand), 'bronze')],
  [laurel('teal'), shield('night', tower, 'steel')],
  [device(crossedSwords, 1.3), shield('red', device(plumpStar('white')), 'steel')],
  [wings('white'), shield('violet', device(arcaneStar, 0.56))],
  [wings('ice'), laurel('gold'), shield('teal', device(sun, 0.54))],
  [flat('yellow', star(0, -4, 82, 12, 0.7), 0.5), wings('gold'), shield('red', device(diamond())), crown],
];

/**
 * Drawn upright and tilted by 42 as a whole, so its parts are edited in upright coordinates. The
 * shaft ends at y 26, exactly where the tip begins.
 */
const quill: Drawing = put(
  [0, 0, 42],
  form('gold', whole('M0 -34 L13 -34 L13 26 L0 26')),
  form('rose', box(0, -42, 26, 20, 6)),
  form('paper', whole('M0 26 L13 26 L0 54')),
  flat('ink', stroke('M0 44 L0 52', 7, 2)),
);

/**
 * The crest's place in the list gives its name, counted from 1: the first becomes
 * `Profile/crest1`. Inserting one in the middle renames all those after it.
 */
export const uiPictures: Pictures = {
  ...Object.fromEntries(crests.map((crest, i) => [`Profile/crest${i + 1}`, () => iconOf(crest, 256, 0.9)])),
  'Profile/rename': () => iconOf(quill, 64, 1.5),
  'Profile/settings': () => iconOf(cog),
  'Profile/notices': () => iconOf(bell),
  'Profile/feedback': () => iconOf(letter),
  'Profile/service': () => iconOf(friends),
  'Profile/level': () => ({
    width: 60,
    height: 46,
    bleed: 8,
    layers: [{ radius: 18, fill: ['#8db4ff', '#4262d6'], outline: 4, shine: 0.5, drop: 3 }],
  }),
  'Profile/border': () => plate(24, { radius: 12, fill: ['#ffe277', '#c9852e'], outline: 5, drop: 5 }),
};
