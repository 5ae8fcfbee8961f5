/*
 * Supplies the drawings of the circle screens under their picture names. Each entry is a function,
 * so a picture is built when it is asked for and not when the module loads. Frames share `plate`
 * and the two tracks share `path`, differing only in colours, while the icons go through `iconOf`.
 */
import { type Drawing, flat, form, gloss, oval, star, stroke, trim } from '#bundles/art/pen';
import { turns } from '#bundles/icons/elements';
import { book } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { tones } from '#bundles/kit/colors';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

const medal: Drawing = [
  form('gold', oval(0, 0, 56)),
  trim('#3a2f8a', oval(0, 0, 44)),
  flat('#5a4fc0', oval(0, -4, 34)),
  turns(4, form('sky', 'M0 -62 L8 -52 L0 -43 L-8 -52Z')),
  gloss('M-44 -24 Q-36 -40 -22 -45', 3),
];

/**
 * The slice of 40 must stay larger than the corner radius of 28, or stretching would distort the
 * corners.
 */
const plate = (fill: Colors, rim: string): Picture => ({
  width: 110,
  height: 160,
  bleed: 10,
  slice: [40, 40, 40, 40],
  layers: [
    { fill: [rim], radius: 28, outline: 5, drop: 6 },
    { fill, radius: 19, inset: [10, 10, 10, 10] },
  ],
});

/**
 * The inset is 5 at the sides, leaving a core 12 wide, but 0 at the ends, so that stacked pieces
 * join without a dark seam.
 */
const path = (fill: Colors, glow?: string): Picture => ({
  width: 22,
  height: 190,
  layers: [
    { fill: [glow ?? '#1b1730'], radius: 0 },
    { fill, radius: 0, inset: [5, 0, 5, 0] },
  ],
});

export const pictures: Pictures = {
  'Circle/medal': () => iconOf(medal, 160, 0.9),
  'Circle/crown': () => iconOf(form('red', star(0, 0, 80, 12, 0.74)), 210, 0.9),
  'Circle/track': () => path(['#4b447e']),
  'Circle/trackLit': () => path(['#ffffff'], '#4fc3ff'),
  'Circle/panel': () => plate(['#2c2668', '#1d1846'], '#5d52b4'),
  'Circle/card': () => plate(['#4a3f9e', '#2a2368'], '#8478dc'),
  'Circle/bubble': () => plate(['#3d3494', '#241e5c'], tones.gold[1]),
  'Circle/arrow': () => iconOf(form('gold', stroke('M-18 -36 L22 0 L-18 36', 24)), 110, 1.3),
  'Circle/ledger': () => iconOf(book('blue')),
  'Circle/beam': () => ({
    width: 420,
    height: 360,
    layers: [{ path: 'M0 0H420L370 330Q210 390 50 330Z', fill: ['#9fe0ff00', '#9fe0ff30', '#bfeaff80'] }],
  }),
};
