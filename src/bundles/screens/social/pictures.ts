/*
 * Draws the icons, bubbles and panels of the chat and the medals and bands of the ranking. Small
 * helpers build a drawing or a plate from a few colours, and the `pictures` table wraps each call
 * in a function, so a picture is made when its entry is called.
 */
import { both, box, type Drawing, flat, form, oval, put, star, trim } from '#bundles/art/pen';
import { banner, crossedSwords } from '#bundles/icons/arms';
import { friends, letter } from '#bundles/icons/city';
import { iconOf } from '#bundles/icons/icon';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

/**
 * The white bubble overlaps the blue one behind it. The dots are centred on x -9, the middle of
 * the white bubble, not on the origin.
 */
const speech: Drawing = [
  form('sky', 'M-6 -46 L36 -46 Q54 -46 54 -28 L54 -6 Q54 8 44 11 L48 28 L26 12 L-6 12Z'),
  form(
    'white',
    'M-34 -26 L16 -26 Q36 -26 36 -6 L36 14 Q36 34 16 34 L-18 34 L-44 52 L-39 33 Q-54 30 -54 14 L-54 -6 Q-54 -26 -34 -26Z',
  ),
  [-31, -9, 13].map((x) => flat('blue', oval(x, 4, 6.5))),
];

/** A blank medal; the row writes the place on it. */
const rosette = (metal: string, ribbon: string): Drawing => [
  both(put([12, 14, -20], form(ribbon, 'M-13 0 L13 0 L13 46 L0 36 L-13 46Z'))),
  form(metal, star(0, 0, 48, 14, 0.86)),
  trim(`${metal}-`, oval(0, 0, 32)),
  // Balances the ribbons, so that the disc is in the middle of the picture.
  flat('white', box(0, -58, 1, 1), 0),
];

/**
 * A change of fill calls for a change of the matching tail, whose single colour lies between the
 * bubble's two: `#cbf4a2` for `#d3f7ad` to `#bdee8f`.
 */
const bubble = (fill: Colors): Picture => plate(30, { fill, radius: 26, outline: 4, shine: 0.6, drop: 4 });

/**
 * Appends 70 as the alpha, about 44%, so the colour must be written as six hex digits.
 */
const band = (color: string): Picture => plate(24, { fill: [`${color}70`, color], radius: 18, shine: 0.6 });

/** The tip of a bubble, pointing left. It covers the bubble's own line. */
const tail = (color: string): Picture => ({
  width: 24,
  height: 28,
  bleed: 6,
  layers: [
    { path: 'M17 2L0 8L17 26Z', fill: [color], outline: 4 },
    { path: 'M24 0L17 2L0 8L17 26L24 28Z', fill: [color] },
  ],
});

export const pictures: Pictures = {
  'chat/entry': () => iconOf(speech),
  'chat/tab1': () => iconOf(speech, 96, 1.3),
  'chat/tab2': () => iconOf(crossedSwords, 96, 1.3),
  'chat/tab3': () => iconOf(letter, 96, 1.3),
  'chat/tab4': () => iconOf(friends, 96, 1.3),
  'chat/tab5': () => iconOf(banner('blue'), 96, 1.3),
  'chat/bubbleOwn': () => bubble(['#d3f7ad', '#bdee8f']),
  'chat/bubbleOther': () => bubble(['#ffffff', '#fff6e2']),
  'chat/tailOwn': () => tail('#cbf4a2'),
  'chat/tailOther': () => tail('#fffcf5'),
  'chat/poster': () => bubble(['#7d5ce0', '#4a34a0']),
  'chat/board': () => plate(28, { fill: ['#4a3358', '#33254a'], radius: 20, outline: 4 }),
  'rank/medal1': () => iconOf(rosette('gold', 'red')),
  'rank/medal2': () => iconOf(rosette('steel', 'blue')),
  'rank/medal3': () => iconOf(rosette('bronze', 'green')),
  'rank/band1': () => band('#ffd24a'),
  'rank/band2': () => band('#b5cdf5'),
  'rank/band3': () => band('#f5b47c'),
};
