/** The panels and banners of the survey, the newcomer's offers and check-in, and the preview of features. */
import {
  box,
  type Drawing,
  flat,
  form,
  line,
  type Outline,
  oval,
  pictureOf,
  puff,
  put,
  star,
  stroke,
  trim,
  within,
} from '#bundles/art/pen';
import { chest, present } from '#bundles/icons/chests';
import { castle, checklist, letter } from '#bundles/icons/city';
import { wingedGift } from '#bundles/icons/entries';
import { iconOf, palette } from '#bundles/icons/icon';
import { coins } from '#bundles/icons/money';
import { arrowUp, glint, heart } from '#bundles/icons/signs';
import { plate } from '#bundles/kit/pictures';
import { backdrop, dice, type Painting, ridge, stamps, times, wash } from '#bundles/scenes/backdrop';
import { cloud, pine } from '#bundles/scenes/props';
import type { Pictures } from '#bundles/screens/index';
import { type Colors, OUTLINE } from '#engine/Picture';

/**
 * The second arrow puts off building the plate until the entry in `pictures` is called; calling
 * `darkPanel` only stores the fill.
 */
const darkPanel = (fill: Colors) => () =>
  plate(48, { fill, radius: 34, outline: 6, shine: 0.3, lip: 10, drop: 9 });

/**
 * The angle goes to `put` at [0, 0], so the drawing turns about its own origin before it is
 * stamped at x, y. The last argument falls with the root of the scale: 0.8 at scale 2, 1.6 at
 * scale 0.5. The scale must be above zero, or the division gives Infinity or NaN.
 */
const show = (drawing: Drawing, x: number, y: number, scale: number, angle = 0): Painting =>
  stamps(put([0, 0, angle], drawing), palette, [[x, y, scale]], 1.6 / Math.sqrt(2 * scale));

/** A scene in a rounded frame. `inside` clips an outline to it. */
function banner(
  width: number,
  height: number,
  sky: Colors,
  paint: (inside: (outline: Outline) => Outline) => Painting,
) {
  // Five pixels smaller than the banner on each side: a banner of 780 by 340 has a frame of 770 by
  // 330. The rim's radius of 27 is this 22 plus the 5, which keeps the rim even around the
  // corners.
  const frame = box(width / 2, height / 2, width - 10, height - 10, 22);
  // Clipping is up to the painter. Only outlines that it passes through this function stop at the
  // frame; what it stamps has to fit by its own position.
  const clipTo = (outline: Outline) => within(outline, frame);
  const edge = wash(OUTLINE, box(width / 2, height / 2, width, height, 27));
  // The order matters: the dark edge fills the whole banner, the sky covers all but its rim, and
  // the painter's scene comes last.
  return () => backdrop(0, height, () => [edge, wash(sky, frame), paint(clipTo)], width);
}

const quill: Drawing = [
  form('sky', 'M0 20 C-24 -6 -16 -44 4 -66 C22 -40 22 -4 0 20Z'),
  line('M0 44 Q-2 -10 4 -52', 3.5),
  line('M1 -16 L12 -28', 2, 'blue'),
  line('M0 -2 L-10 -16', 2, 'blue'),
];

/**
 * The quill comes first so that the well covers its nib, which ends at about y 8, below the top of
 * the glass.
 */
const inkwell: Drawing = [
  put([10, -34, 16], quill),
  form('night', 'M-26 40 Q-32 8 -12 2 L12 2 Q32 8 26 40Z'),
  form('gold', box(0, 0, 32, 11, 4)),
  trim('paper', box(0, 24, 26, 15, 3)),
];

/**
 * The 12 rays fan out from the middle of the desk's edge over 11 steps of 0.29, or 3.19 radians,
 * slightly more than a half turn. They are 620 long and would leave the frame without `inside`.
 * The desk is painted over their lower ends, and its dark ridge starts 5 higher than the brown
 * one, which leaves a line along the edge.
 */
const desk = banner(780, 340, ['#3f7ff5', '#8fd8ff'], (inside) => [
  wash(
    '#ffffff28',
    ...times(12, (i) =>
      inside(stroke(`M390 260 L${390 + 620 * Math.cos(i * 0.29)} ${260 - 620 * Math.sin(i * 0.29)}`, 4, 90)),
    ),
  ),
  wash(OUTLINE, inside(ridge(() => 266, 340))),
  wash(['#c98a52', '#8a5230'], inside(ridge(() => 271, 340))),
  show(letter, 160, 240, 1.4, -10),
  show(checklist('blue'), 380, 178, 2.5, -4),
  show(inkwell, 600, 222, 1.8),
  show(heart('rose'), 150, 92, 0.56, -14),
  show(heart('red'), 214, 60, 0.36, 12),
  show([glint(0, 0, 22), glint(40, -34, 12)], 690, 90, 1),
]);

/**
 * Just the big star is clipped, since its radius of 420 passes the frame. The small ones stay
 * within x 19 to 951 and y 69 to 351 even at their largest size, 11.
 */
const giftShop = banner(970, 370, ['#ff8a4a', '#ff4f7e', '#c22a78'], (inside) => {
  const roll = dice(5);
  // Pennants are 64 wide and start every 80, with tips at y 58 and 66 by turns. The first spans x
  // 12 to 76, the twelfth 892 to 956.
  const pennant = (i: number) => `M${i * 80 + 12} 6 L${i * 80 + 76} 6 L${i * 80 + 44} ${58 + (i % 2) * 8}Z`;
  return [
    wash('#ffe65e30', inside(star(800, 240, 420, 14, 0.45))),
    times(30, (i) =>
      wash(
        ['#ffe65e90', '#ffffff70', '#8fe0ff90'][i % 3],
        star(roll(30, 940), roll(80, 340), roll(5, 11), 4, 0.45),
      ),
    ),
    times(12, (i) => show(trim(['yellow', 'sky', 'white', 'green'][i % 4], pennant(i)), 0, 0, 1)),
    show(present('violet'), 886, 280, 1.2, 8),
    show(present('green', 'red'), 796, 210, 2.1, -6),
    show(coins, 690, 312, 0.85),
    show(present('sky', 'white'), 852, 322, 0.7, 4),
  ];
});

/**
 * The hill is a bell curve with its top under the castle: the ground lies at y 146 where x is 740,
 * near 178 at 190 to either side, and flattens out at 196. The road starts at y 262, below the
 * frame, so it needs the clipping. The chests shrink from 0.56 to 0.48 along the way to the
 * castle.
 */
const road = banner(880, 260, ['#4a8cf0', '#bfe8ff'], (inside) => [
  stamps(cloud, { cloud: '#ffffff', belly: '#cfe2ff' }, [[600, 76, 0.5]]),
  wash(['#7cc86a', '#4f9f56'], inside(ridge((x) => 196 - 50 * Math.exp(-(((x - 740) / 190) ** 2)), 260))),
  wash('#ecd49c', inside(stroke('M60 262 Q300 206 470 226 Q660 240 740 168', 50, 20))),
  stamps(pine, { leaf: '#2f8a58' }, [
    [620, 196, 0.45],
    [836, 206, 0.55],
  ]),
  show(castle, 740, 106, 1.4),
  show(chest('wood', 'steel'), 230, 214, 0.56),
  show(chest('blue', 'steel'), 400, 204, 0.52),
  show(chest('violet', 'gold', 'sky'), 550, 206, 0.48),
]);

export const pictures: Pictures = {
  'SmallEvents/desk': desk,
  'SmallEvents/giftShop': giftShop,
  'SmallEvents/road': road,
  'SmallEvents/velvet': darkPanel(['#8a2a78', '#5a1f6a', '#37195a']),
  'SmallEvents/midnight': darkPanel(['#3a4fc0', '#2c2a80', '#1d1a52']),
  'SmallEvents/wingedGift': () =>
    pictureOf(wingedGift(), {
      palette,
      frame: { left: -116, top: -85, width: 232, height: 170 },
      scale: 2.3,
    }),
  'SmallEvents/seal': () =>
    iconOf([form('red', puff(0, 0, 46, 46, 10, 0.08)), flat('red-', oval(0, 0, 32))], 80, 1.4),
  'SmallEvents/arrow': () => iconOf(arrowUp('stone'), 64, 1.5),
  'SmallEvents/arrowLit': () => iconOf(arrowUp('yellow'), 64, 1.5),
};
