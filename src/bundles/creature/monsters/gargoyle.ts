import {
  both,
  box,
  face,
  fang,
  form,
  line,
  oval,
  pair,
  put,
  squash,
  stroke,
  trim,
  twinAt,
  whole,
} from '#bundles/art/pen';
import { flier } from '#bundles/creature/anatomy/bodies';
import { attackOf } from '#bundles/creature/anatomy/gaits';
import { shock } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A sulky gargoyle that carries a piece of its roof. */
export default monster('m_gargoyle', {
  body: flier,
  size: 0.95,
  extent: [100, 156],
  pace: 0.8,
  palette: { skin: '#8fb0b4', wing: '#62809c', stone: '#e2d3b8', eye: '#ff5a8c', moss: '#8fd14a' },
  joints: {
    torso: ['root', 0, -54],
    head: ['torso', 0, -26],
    ...twinAt('wing', 'torso', 20, -26),
    ...twinAt('arm', 'torso', 27, -10),
  },
  motions: {
    attack: attackOf((wind, blow) => ({
      root: { y: 36 * blow - 26 * wind, ...squash(0.16 * blow - 0.08 * wind) },
      head: { y: 8 * blow },
      ...pair('wing', { angle: 44 * wind - 22 * blow }),
    })),
  },
  parts: {
    wing: [
      form('wing', 'M0 0 L22 -52 L46 -78 L70 -40 L72 10 L58 -4 L48 18 L36 2 L22 20Z'),
      [line('M46 -68 L57 -8', 2.4, 'wing-'), line('M44 -68 L36 -2', 2.4, 'wing-')],
      form('skin', 'M-4 0 L18 -54 L42 -76 L48 -94 L54 -74 L74 -42 L73 8 L64 -38 L46 -64 L28 -46 L8 6Z'),
    ],
    torso: [
      form('stone', 'M-22 16 L22 16 L20 32 L11 27 L4 40 L-6 31 L-13 36 L-20 28Z'),
      both(form('skin', oval(30, -4, 14, 15))),
      form('skin', oval(0, -12, 23, 22)),
      form('stone', box(0, 15, 80, 13, 3)),
      trim('moss', 'M24 8 L40 8 L40 19 Q35 25 32 17 Q26 20 24 8Z'),
    ],
    arm: [
      form('skin', stroke('M0 0 Q0 8 -7 14', 15, 13)),
      [-14, -7, 0].map((x) => fang(x, 17, 3.4, 11, 'skin+')),
    ],
    head: [
      both(form('stone', stroke('M18 -54 C30 -82 60 -66 50 -44 Q44 -36 40 -44', 20, 17, 10, 3))),
      form('skin', whole('M0 -68 L22 -64 L36 -46 L36 -24 L42 -14 L26 4 L0 8')),
      line('M-8 -67 L-4 -58 L-9 -53', 2),
      trim('maw', 'M-20 -4 Q0 -20 20 -4 Q0 -9 -20 -4Z'),
      both(put([15, -5, 8], fang(0, 0, 4, -13))),
      form('skin+', whole('M0 -32 L5 -30 L10 -20 L0 -15')),
    ],
    ...face({ x: 18, y: -35, r: 10, ball: 'ink', pupil: 0.62, lid: 0.25, slant: 0.15, brow: 'skin-' }),
    burst: put([0, 16], shock()),
  },
});
