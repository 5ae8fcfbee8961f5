/*
 * Maps picture names to functions that build them, so a picture is drawn when its function is
 * called and not when the module loads. The first part declares three drawings of its own as
 * layered shapes; the table then turns these and shared icons into pictures with `iconOf` and
 * `pictureOf`, or describes frames as stacked rounded layers. Layouts ask for the entries by key
 * behind a `MorvBundle/` prefix, as `nextArrow` does with `MorvBundle/Equip/next`, so a renamed
 * key must be renamed there too.
 */
import { hoop } from '#bundles/art/bursts';
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  pictureOf,
  put,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { hammer, sword } from '#bundles/icons/arms';
import { backpack } from '#bundles/icons/city';
import { gear } from '#bundles/icons/gear';
import { gems } from '#bundles/icons/gems';
import { mask, runeMark, scroll, tablet } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { arrowUp } from '#bundles/icons/signs';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';

/**
 * Shapes are painted in list order, later ones on top. The night disc of radius 40 over the violet
 * one of 50 leaves a violet rim 10 wide; put first, it would vanish under the violet.
 */
const magicCircle: Drawing = [
  form('violet', oval(0, 0, 50)),
  flat('night', oval(0, 0, 40)),
  flat('magenta', hoop(36, 4)),
  trim('sky', star(0, 0, 34, 6, 0.56)),
  flat('white', oval(0, 0, 9)),
];

/**
 * The path runs down the right side, from x = 0 back to x = 0, and `whole` completes it to both
 * sides. Both ends must stay on the axis, or the halves would not meet.
 */
const funnel: Drawing = form('paper', whole('M0 -40 L46 -40 L12 4 L12 34 L0 46'));

/**
 * The parts overlap so that no gap shows: the block's top is at 118 - 28 = 90 while the foot
 * reaches down to 96, and the body, painted after the foot, covers its upper end. The body has a
 * horn on the left alone, so its outline is written out in full and not mirrored.
 */
const anvil: Drawing = [
  form('wood-', box(0, 118, 210, 56, 12)),
  line('M-70 104 L-70 136', 3, 'wood--'),
  line('M46 102 L46 130', 3, 'wood--'),
  form('#5d6692', whole('M0 20 L66 20 Q34 58 84 76 L84 96 L0 96')),
  form('#8490bd', 'M-178 -14 L128 -14 L128 26 Q100 26 84 40 L-72 40 Q-140 36 -178 -14Z'),
  flat('#c6d0f0', 'M-166 -10 L124 -10 L124 -1 L-156 -1Z'),
  gloss('M-96 16 L-30 20', 5),
  both(trim('gold', oval(58, 86, 5))),
];

/**
 * One arrow serves three entries: `down` turns it by 180 degrees and `next` by 90, so a change to
 * `arrowUp` shows in each. For nested rounded layers the inset and the radius go together: in
 * `knob` the inner layer is inset by 7 and its radius is 56 - 7 = 49, which keeps the two circles
 * concentric.
 */
export const pictures: Pictures = {
  'Equip/anvil': () => pictureOf(anvil),
  'Equip/hammer': () => iconOf(hammer, 192),
  'Equip/sword': () => iconOf(put([0, 0, 40], sword)),
  'Equip/skin': () => iconOf(mask),
  'Equip/circle': () => iconOf(magicCircle),
  'Equip/totals': () => iconOf(scroll('blue', put([0, 0, 40, 0.9], sword))),
  'Equip/filter': () => iconOf(funnel, 64, 1.6),
  'Equip/tabEquip': () => iconOf(gear(1, 4)!, 192),
  'Equip/tabGems': () => iconOf(gems[3], 192),
  'Equip/tabGlyphs': () => iconOf(tablet('slate', runeMark('sky'))),
  'Equip/tabBag': () => iconOf(backpack, 192),
  'Equip/up': () => iconOf(arrowUp('green'), 64, 1.6),
  'Equip/down': () => iconOf(put([0, 0, 180], arrowUp('red')), 64, 1.6),
  'Equip/next': () => iconOf(put([0, 0, 90], arrowUp('gold')), 64, 1.6),
  'Equip/pointer': () => iconOf(form('gold', stroke('M-20 -30 L20 0 L-20 30Z', 14)), 64, 1.6),
  'Equip/socket': () => ({
    width: 32,
    height: 32,
    bleed: 4,
    layers: [{ radius: 16, fill: ['#150f28', '#453d66'], outline: 3, outlineColor: '#c9963f' }],
  }),
  /** The brass-rimmed mount behind a worn piece. */
  'Equip/mount': () =>
    plate(
      40,
      { radius: 30, fill: ['#ffd98a', '#b9772e'], outline: 5, shine: 0.5, drop: 7 },
      { radius: 21, fill: ['#2f2650', '#1f1839'], inset: [10, 10, 10, 10] },
    ),
  /** Pale, since the chosen plan's number is orange. */
  'Equip/chosenPlan': () =>
    plate(26, { radius: 18, fill: ['#fffbe0', '#ffe277'], outline: 4, shine: 0.6, lip: 6, drop: 3 }),
  'Equip/knob': () => ({
    width: 112,
    height: 112,
    bleed: 10,
    layers: [
      { radius: 56, fill: ['#ffd98a', '#b9772e'], outline: 5, drop: 6 },
      { radius: 49, fill: ['#5a4c94', '#2f2650'], inset: [7, 7, 7, 7] },
    ],
  }),
  /** The wooden chest that holds the bag. */
  'Equip/chest': () =>
    plate(
      44,
      { radius: 32, fill: ['#b5703c', '#7a4634'], outline: 6, shine: 0.45 },
      { radius: 24, fill: ['#8c5333', '#5e3329'], inset: [12, 14, 12, 0] },
    ),
  'Equip/lining': () =>
    plate(30, { radius: 20, fill: ['#231a3c', '#372b5a'], outline: 5, outlineColor: '#2a1620' }),
  /** Dark slate for coloured texts on a panel. */
  'Equip/slate': () => plate(30, { radius: 20, fill: ['#453d66', '#2f284e'], outline: 4, shine: 0.25 }),
  'Equip/choice': () =>
    pictureOf([
      flat('#fff1a0', box(0, 0, 290, 450, 28), 0.16),
      trim('gold', stroke(box(0, 0, 290, 450, 28), 9)),
    ]),
  'Equip/stripe': () => plate(20, { radius: 14, fill: ['#1b173070'] }),
  /** Fades the rows of a reel towards its edges. */
  'Equip/reelShade': () => ({
    width: 16,
    height: 360,
    layers: [
      { radius: 0, fill: ['#231a3cf0', '#231a3c90', '#231a3c00', '#231a3c00', '#231a3c90', '#231a3cf0'] },
    ],
  }),
  'Equip/reelFrame': () =>
    plate(30, { radius: 20, fill: ['#6a58b0', '#4c3d8a'], outline: 4, outlineColor: '#ffcf3f' }),
};
