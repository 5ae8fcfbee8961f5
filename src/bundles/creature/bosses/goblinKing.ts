import {
  both,
  face,
  fang,
  flat,
  form,
  gripped,
  heavyArm,
  line,
  oval,
  puff,
  put,
  scatter,
  star,
  stroke,
  trim,
  twinAt,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { cloak, slash } from '#bundles/creature/anatomy/parts';
import { crown } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';

/** A fat, angry goblin in a crown that doesn't fit. */
export default boss('m_ogre', {
  body: brute,
  extent: [130, 190],
  palette: { skin: '#a5dc46', cloth: '#e0384c', robe: '#8d5cf0', eye: '#d9651c' },
  joints: {
    head: ['torso', 0, -54],
    hat: ['head', 6, -60, 12],
    weapon: ['armL', -21, 50, -30],
    ...twinAt('arm', 'torso', 44, -52, -14),
  },
  parts: {
    cape: cloak('cloth'),
    leg: [
      form('skin', stroke('M0 -2 L3 18', 20, 15)),
      form('robe', 'M-10 32 Q-12 18 3 18 Q18 22 28 10 Q34 34 6 35Z'),
      form('gold', oval(28, 9, 4.5)),
    ],
    arm: [
      put([0, 0, 0, 0.84], heavyArm('gold')),
      form('white', puff(6, -2, 23, 18, 7, 0.16)),
      [flat('ink', oval(2, -6, 2, 3.5)), flat('ink', oval(16, 2, 2, 3.5))],
    ],
    torso: [
      form('robe', whole('M0 -72 C34 -72 56 -50 56 -20 Q54 12 0 14')),
      form('skin', whole('M0 -56 C24 -56 42 -36 42 -16 Q38 8 0 8')),
      line('M-4 -8 Q0 -3 4 -8', 2.4),
      trim('gold', stroke('M-26 -54 Q0 -20 26 -54', 4.5)),
      form('gold', oval(0, -31, 11)),
      trim('cloth', star(0, -31, 6.5)),
    ],
    head: [
      both(
        form('skin', 'M34 -46 Q60 -66 92 -62 Q82 -22 38 -16Z'),
        flat('pink', 'M46 -40 Q60 -54 80 -55 Q70 -32 46 -26Z'),
        trim('gold', oval(66, -23, 4.5, 6.5)),
      ),
      form('skin', whole('M0 -68 C26 -68 40 -56 42 -36 C58 -10 36 14 0 14')),
      trim('maw', 'M-30 -14 Q0 -6 32 -18 Q28 8 0 8 Q-24 8 -30 -14Z'),
      flat('pink', oval(2, 3, 12, 4)),
      [fang(-21, -12, 4.5, 11), fang(-10, -10, 4, 7), fang(11, -11, 4.5, 10, 'gold'), fang(22, -14, 4.5, 11)],
      form('skin', whole('M0 -36 Q5 -34 6 -27 Q14 -22 10 -16 Q5 -11 0 -9')),
    ],
    ...face(
      { x: 21, y: -37, r: 11, ball: 'bone', lid: 0.3, slant: 0.6, cheek: 0.75, pupil: 0.5 },
      { r: 13, lid: 0.85, cheek: 2, pupil: 0.36 },
    ),
    hat: [
      form('cloth', oval(0, -20, 27, 20)),
      put([0, -2, 0, 1.65], crown),
      scatter(
        [
          [-39, -46],
          [0, -56],
          [39, -46],
        ],
        form('gold', oval(0, 0, 5)),
      ),
    ],
    weapon: put(
      [0, 0, 0, 0.88],
      gripped([
        form('gold', stroke('M0 28 L0 -64', 9)),
        form('steel', star(0, -80, 33, 8, 0.6)),
        form('gold', oval(0, -80, 20)),
        trim('cloth', oval(0, -80, 8)),
      ]),
    ),
    burst: put([0, 0, 0, 1.5], slash),
  },
});
