import {
  both,
  face,
  fang,
  flat,
  form,
  line,
  lit,
  oval,
  pair,
  put,
  scatter,
  squash,
  stroke,
  swell,
  trim,
  twinAt,
  up,
  whole,
} from '#bundles/art/pen';
import { flier } from '#bundles/creature/anatomy/bodies';
import { attackOf } from '#bundles/creature/anatomy/gaits';
import { crystal } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';

/** An ice dragon that looks about to sneeze. */
export default boss('m_wyvern', {
  body: flier,
  extent: [130, 194],
  palette: { skin: '#5aa8f0', wing: '#c4f2ff', belly: '#f4fbff', ice: '#8ff0ff', eye: '#ffdf3c' },
  joints: {
    torso: ['root', 0, -52],
    head: ['torso', 0, -62],
    ...twinAt('wing', 'torso', 20, -42),
    ...twinAt('leg', 'torso', 22, -2),
    burst: ['head', 0, 8],
  },
  motions: {
    attack: attackOf((wind, blow) => ({
      root: { y: 12 * blow - 14 * wind },
      torso: squash(0.1 * wind),
      head: {
        y: 30 * blow - 10 * wind,
        angle: 10 * wind,
        sx: 1 + 0.22 * blow,
        sy: 1 + 0.22 * blow - 0.12 * wind,
      },
      burst: { alpha: up(2.5 * blow - 1.5), sy: blow },
      ...pair('wing', { angle: 30 * blow - 30 * wind }),
    })),
  },
  parts: {
    tail: [
      scatter(
        [
          [66, 16, 10, 0.9],
          [66, 16, 60, 0.7],
        ],
        crystal('ice'),
      ),
      form('skin', stroke('M0 4 C10 54 60 54 66 14', 26, 16, 8)),
    ],
    wing: [
      form('wing', 'M0 -6 Q20 -40 48 -76 Q96 -60 114 -4 Q94 -16 86 14 Q68 -4 54 26 Q34 8 6 30Z'),
      [line('M50 -68 Q78 -36 86 8', 2.8, 'skin'), line('M48 -68 Q58 -26 54 20', 2.8, 'skin')],
      put([48, -74, 6, 0.75], crystal('ice')),
      form('skin', stroke('M0 -2 Q20 -40 48 -74 Q94 -60 113 -7', 17, 11, 3)),
    ],
    leg: [
      form('skin', 'M-12 -12 Q8 -22 17 -4 Q17 8 12 12 Q20 18 17 25 L-9 25 Q-12 16 -4 12 Q-16 2 -12 -12Z'),
      [-5, 4, 13].map((x) => fang(x, 23, 3.8, 12)),
    ],
    torso: [
      form('skin', whole('M0 -76 L16 -76 Q16 -54 28 -40 C38 -16 26 12 0 14')),
      swell('belly', whole('M0 -70 L9 -70 Q10 -50 18 -36 C24 -14 16 10 0 11')),
      [-36, -24, -12, 0].map((y) => line(`M-16 ${y} Q0 ${y + 6} 16 ${y}`, 1.8, 'belly-')),
    ],
    head: [
      both(
        scatter(
          [
            [28, -26, 84, 0.75],
            [26, -40, 56, 0.9],
            [16, -52, 24, 1.35],
          ],
          crystal('ice'),
        ),
      ),
      put([0, -56, 0, 0.7], crystal('belly')),
      form('belly', whole('M0 -8 L20 -8 Q18 20 0 26')),
      trim('maw', whole('M0 -8 L16 -8 Q13 15 0 19')),
      lit('ice', oval(0, 10, 6, 5)),
      both(fang(13, -1, 3.4, 14)),
      form('skin', whole('M0 -64 Q26 -64 34 -46 L37 -28 L24 -16 Q24 -2 14 1 L0 5')),
      swell('skin+', whole('M0 -58 L6 -50 L4 -30 Q17 -20 16 -8 L0 -2')),
      both(put([8, -10, -35], flat('ink', oval(0, 0, 3.8, 2.2)))),
    ],
    ...face({ x: 19, y: -36, r: 10, ball: 'eye', slit: true, pupil: 0.8, lid: 0.4, slant: 0.65, cheek: 0.7 }),
    burst: [
      lit('ice', whole('M0 0 L8 2 L36 62 L22 56 L20 80 L8 68 L0 90')),
      flat('white', whole('M0 2 L4 4 L16 54 L6 48 L0 68')),
    ],
  },
});
