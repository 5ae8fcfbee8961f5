/** The wish tree in its moonlit glade, and the lanterns that cover its slots. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  lit,
  oval,
  pictureOf,
  puff,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { chest } from '#bundles/icons/chests';
import { iconOf, palette } from '#bundles/icons/icon';
import {
  backdrop,
  band,
  dice,
  HEIGHT,
  ridge,
  type Stand,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { farPine, starField, tufts } from '#bundles/scenes/props';
import type { Pictures } from '#bundles/screens/index';

/** The area of the tree's drawing, which is shown at twice this size. */
export const TREE = { left: -280, top: -610, width: 560, height: 640 };

/**
 * Colours for the slots in the tree's drawing. They are spread after the icon palette, so they win
 * where a name is in both; the strips' rose, yellow and sky still come from the icons.
 */
const LEAVES = { far: '#1f6f78', leaf: '#2a9a86', near: '#43b98c', bark: '#8a5a48', cap: '#ff6fa5' };

/**
 * It stands on y 0, so the tree can scatter it by the points where it meets the ground. The cap
 * follows the stem to cover its top.
 */
const toadstool: Drawing = [
  form('bone', box(0, -9, 10, 18, 4)),
  form('cap', 'M-17 -14 C-15 -36 15 -36 17 -14Z'),
  flat('white', oval(-5, -23, 3.5)),
  flat('white', oval(7, -20, 2.5)),
];

/** A paper strip with a wish on it. */
const strip = (slot: string): Drawing => [
  line('M0 -16 L0 6', 2),
  trim(slot, box(0, 22, 15, 36, 2)),
  line('M0 12 L0 32', 2.5, 'white'),
];

/**
 * Parts are painted from back to front, and `both` adds the mirror image of what is drawn on one
 * side. The strips come before the leaf-coloured crowns, whose lower edge hides the tops of their
 * strings: at x 104 the string starts near y -172, about where the crown ends. Anything added must
 * stay inside `TREE`, which runs from y -610 to 30 and 280 to either side.
 */
const tree: Drawing = [
  both(form('far', puff(150, -268, 112, 92, 9, 0.1)), form('far', puff(96, -398, 112, 88, 9, 0.1))),
  form('far', puff(0, -512, 118, 84, 9, 0.1)),
  both(
    form('bark', stroke('M14 -96 Q70 -126 128 -208', 40, 18)),
    form('bark', stroke('M24 -24 Q52 6 112 10', 40, 10)),
  ),
  form('bark', whole('M0 -230 L52 -230 Q28 -90 56 4 Q28 22 0 14')),
  line('M-20 -132 Q-14 -70 -28 -14', 3, 'bark-'),
  line('M26 -50 Q26 -24 34 -4', 3, 'bark-'),
  trim('bark-', oval(6, -84, 15, 21)),
  lit('yellow', star(6, -82, 9, 4, 0.45)),
  both(
    put([214, -178, 4], strip('rose')),
    put([164, -160, -5], strip('yellow')),
    put([104, -156, 3], strip('sky')),
  ),
  both(form('leaf', puff(128, -244, 118, 74, 10, 0.1))),
  form('leaf', puff(0, -250, 120, 80, 10, 0.1)),
  both(form('leaf', puff(84, -338, 108, 66, 9, 0.1))),
  form('near', puff(0, -420, 146, 66, 12, 0.08)),
  form('near', puff(0, -510, 92, 66, 9, 0.1)),
  scatter(
    [
      [-222, -318, 10],
      [216, -328, -8],
      [-164, -432, 0],
      [170, -424, 20],
      [-84, -540, 5],
      [88, -548, -14],
      [0, -196],
      [-116, -198, 20],
      [116, -198],
    ],
    lit('yellow', star(0, 0, 8, 5, 0.5)),
  ),
  scatter(
    [
      [-128, 20, -8, 1.1],
      [-156, 24, 10, 0.7],
      [140, 22, 6, 0.9],
    ],
    toadstool,
  ),
];

/**
 * Unlike the other pictures here, this one is made once, when the module loads, and its entry
 * hands out the same object at each call.
 */
const glade = backdrop(0, HEIGHT, () => {
  // The stars, the pines and the tufts draw from this one roll, in that order.
  const roll = dice(12);
  // Spreads the pines from x 0 to `WIDTH`, each moved by up to 24. With a scale of 1.3 they come
  // out between 1.04 and 1.56. The count must be at least 2, because a single pine would divide
  // zero by zero.
  const pines = (count: number, y: number, scale: number) =>
    times(
      count,
      (i): Stand => [(i * WIDTH) / (count - 1) + roll(-24, 24), y + roll(-24, 24), scale * roll(0.8, 1.2)],
    );
  // The ridges follow the pines and cover what reaches below the skyline. The nearer one is a
  // mound, at y 1440 in the middle and 1530 at x 0, so the tufts, which begin at 1540, have ground
  // behind them.
  return [
    wash(['#120f3c', '#2c2a80', '#6a4fb8', '#e08ac0'], band(0, 1480)),
    wash('#ffffffb0', ...starField(roll, 70, [0, WIDTH], [0, 1150], [3, 10])),
    wash('#fff6d01c', oval(150, 400, 150)),
    wash('#fff6d030', oval(150, 400, 116)),
    wash(['#fffbe4', '#ffe9a8'], oval(150, 400, 86)),
    wash('#e8c88070', oval(122, 376, 17), oval(180, 430, 23), oval(130, 442, 9)),
    stamps(farPine, { leaf: '#453d92' }, pines(13, 1440, 1.3)),
    wash(
      ['#2c3f80', '#1d2f62'],
      ridge((x) => 1420 + 22 * Math.sin(x / 170), HEIGHT),
    ),
    wash(
      ['#2f8a78', '#17485a', '#101c3c'],
      ridge((x) => 1440 + ((x - 540) / 540) ** 2 * 90, HEIGHT),
    ),
    wash('#c8ffb028', oval(540, 1500, 400, 56)),
    wash('#7fe0a040', ...tufts(roll, 44, 1540, 2120)),
  ];
});

/**
 * The paper must be a slot of the palette, since its lighter `+` and darker `-` shades are used
 * too.
 */
const lantern = (paper: string): Drawing => [
  line('M0 -58 L0 -40', 3),
  form('gold', stroke('M0 40 L0 54', 5, 11)),
  form(paper, oval(0, 0, 44, 37)),
  flat(`${paper}+`, oval(0, 0, 27, 34), 0.8),
  both(line('M16 -33 Q40 0 16 33', 2, `${paper}-`)),
  form('gold', box(0, -38, 36, 10, 4)),
  form('gold', box(0, 37, 30, 9, 4)),
  trim('paper', star(0, 1, 20, 5, 0.52)),
];

/**
 * The string starts right at the top edge, y -58, so it runs out of the picture, while the tassel
 * ends at 54, 8 short of the bottom.
 */
const LANTERN = { left: -51, top: -58, width: 102, height: 120 };

/**
 * The numbers in the names come from the order of the lists: orange is `lantern1`, teal
 * `lantern5`, and the wooden chest `box1`. Inserting an entry renumbers those after it. The halo
 * is clear at both ends of its gradient, which makes it a ring.
 */
export const pictures: Pictures = {
  'SmallEvents/glade': () => glade,
  'SmallEvents/tree': () => pictureOf(tree, { palette: { ...palette, ...LEAVES }, frame: TREE, scale: 2 }),
  'SmallEvents/halo': () => ({
    width: 230,
    height: 230,
    layers: [{ fill: ['#fff3a000', '#fff3a030', '#ffe65ee0', '#ffe65e00'], radial: true, radius: 115 }],
  }),
  ...Object.fromEntries(
    ['orange', 'violet', 'blue', 'rose', 'teal'].map((paper, i) => [
      `SmallEvents/lantern${i + 1}`,
      () => pictureOf(lantern(paper), { palette, frame: LANTERN, scale: 1.7 }),
    ]),
  ),
  ...Object.fromEntries(
    [
      chest('wood', 'steel'),
      chest('blue', 'steel'),
      chest('violet', 'gold', 'sky'),
      chest('red', 'gold', 'teal'),
    ].map((drawing, i) => [`SmallEvents/box${i + 1}`, () => iconOf(drawing)]),
  ),
};
