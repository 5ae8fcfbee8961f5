/*
 * Assembles a flying figure from the shared flier body, whose motions it uses because it passes
 * none of its own. It does pass its own joints for the wings and the head, both hung on the torso.
 * One feather shape is scattered at different angles and scales to make the tail, the wing fan and
 * the crest. The eyes are drawn by hand as lash lines over a tinted patch, where most figures here
 * call face().
 */
import {
  both,
  cross,
  fang,
  flat,
  form,
  line,
  oval,
  put,
  scatter,
  swell,
  trim,
  twinAt,
  whole,
} from '#bundles/art/pen';
import { flier } from '#bundles/creature/anatomy/bodies';
import { rake } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/**
 * The feather starts at the origin and points along +x to (54, 0), so a placement's angle alone
 * decides where it points: angles near 90 hang down as the tail, and those near -90 stand up as
 * the crest. At scale 0.75 it is 40.5 long. Only the main colour follows the slot argument; the
 * end is painted from 'tip', so the palette must define that entry. Both shapes meet at (54, 0),
 * so move that point in both paths together.
 */
const feather = (slot: string) => [
  form(slot, 'M0 -8 Q34 -16 54 0 Q34 13 0 8Z'),
  swell('tip', 'M38 -8 Q48 -5 54 0 Q48 5 38 7 L42 0Z'),
];

/** A singing harpy. */
export default monster('m_harpy', {
  body: flier,
  size: 0.92,
  extent: [92, 156],
  palette: { skin: '#ffd2b0', plume: '#27c4b4', tip: '#ffe15c', hair: '#ff5fa2', eye: '#1f8f86' },
  joints: { ...twinAt('wing', 'torso', 19, -20, 20), head: ['torso', 0, -26] },
  parts: {
    tail: scatter(
      [
        [0, 0, 62, 0.7],
        [0, 0, 118, 0.7],
        [0, 0, 90, 0.75],
      ],
      feather('hair'),
    ),
    wing: [
      scatter(
        [
          [14, -2, 58, 0.7],
          [24, -12, 30, 0.85],
          [30, -22, 0, 0.95],
          [32, -30, -32, 1],
        ],
        feather('plume-'),
      ),
      form('plume', 'M-2 -6 Q16 -38 44 -42 Q56 -32 44 -24 Q50 -12 35 -10 Q34 3 21 1 Q14 13 -2 10Z'),
    ],
    leg: [
      [
        put([-3, 22, 25], fang(0, 0, 3, 11)),
        put([5, 24], fang(0, 0, 3, 11)),
        put([12, 22, -25], fang(0, 0, 3, 11)),
      ],
      form('gold', 'M0 2 L7 2 L8 15 Q17 17 14 23 Q4 28 -5 23 Q-7 17 1 15Z'),
    ],
    torso: [
      form('plume', whole('M0 -32 L14 -30 Q24 -12 20 6 L12 3 L7 11 L0 6')),
      swell('bone', whole('M0 -30 L15 -28 L13 -13 L7 -16 L0 -6')),
    ],
    head: [
      scatter(
        [
          [-8, -54, -128, 0.75],
          [8, -54, -52, 0.75],
          [0, -54, -90, 0.9],
        ],
        feather('hair'),
      ),
      form('hair', whole('M0 -68 C26 -68 42 -58 44 -42 L56 -40 L45 -28 L52 -14 L40 -14 L40 0 L0 -6')),
      form('skin', whole('M0 -46 Q14 -62 30 -50 Q36 -40 34 -26 Q30 2 0 5')),
      both(flat('pink', oval(24, -16, 6, 4), 0.7)),
      trim('maw', 'M-17 -17 Q0 -12 17 -17 Q15 2 0 2 Q-15 2 -17 -17Z'),
      flat('pink', oval(0, -2, 7, 3.4)),
      both(fang(10, -15, 3, 7)),
      form('gold', whole('M0 -27 L5 -21 L0 -13')),
    ],
    crosses: both(put([16, -32], cross(10))),
    eyes: both(
      flat('hair+', oval(17, -34, 10, 7), 0.8),
      line('M6 -31 Q17 -22 28 -33', 3.2),
      line('M25 -29 L32 -27', 2.2),
      line('M8 -47 Q16 -46 26 -41', 2),
    ),
    hat: put(
      [52, -76, 14],
      form('tip', 'M1 8 L1 -18 Q8 -12 15 -10 Q16 -4 13 0 Q11 -6 6 -7 L6 10 Q3 18 -6 16 Q-12 8 1 6Z'),
    ),
    burst: rake,
  },
});
