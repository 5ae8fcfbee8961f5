import {
  both,
  face,
  flat,
  form,
  line,
  oval,
  put,
  stroke,
  swell,
  thinArm,
  trim,
  whole,
} from '#bundles/art/pen';
import { flier } from '#bundles/creature/anatomy/bodies';
import { batWing } from '#bundles/creature/anatomy/parts';
import { flame, fork } from '#bundles/creature/anatomy/props';
import { monster } from '#bundles/creature/MonsterFigure';

/** A gleeful imp. */
export default monster('m_imp', {
  body: flier,
  extent: [84, 146],
  size: 0.9,
  palette: { skin: '#ff5646', wing: '#9c3fa8', belly: '#ffc08a', eye: '#ffb020' },
  pace: 0.5,
  parts: {
    tail: [
      form('skin', stroke('M0 4 C20 34 46 26 44 6', 7, 5)),
      form('wing', 'M34 10 L46 -10 L55 12 L44 8Z'),
    ],
    wing: put([0, 12, 8, 0.86], batWing),
    leg: [form('skin', stroke('M0 -2 L3 12', 11, 8)), form('leather', oval(4, 16, 6, 5))],
    arm: put([0, 0, 0, 0.85], thinArm()),
    torso: [form('skin', oval(0, -12, 19, 20)), swell('belly', oval(0, -7, 11, 12))],
    head: [
      both(
        form('bone', stroke('M20 -56 Q40 -66 32 -90', 16, 13, 1)),
        form('skin', 'M32 -46 L54 -54 Q50 -32 34 -28Z'),
      ),
      form('skin', whole('M0 -66 C26 -66 39 -52 39 -32 Q38 -4 0 5')),
      flat('maw', whole('M0 -66 L14 -64 Q8 -58 0 -48')),
      trim('white', 'M-21 -18 Q0 -10 23 -21 Q15 -2 0 -2 Q-14 -3 -21 -18Z'),
      line('M-15 -13 L-10 -7 L-5 -12 L1 -5 L6 -13 L12 -8 L17 -16', 1.8),
    ],
    ...face(
      { x: 17, y: -35, r: 11, ball: 'bone', slant: 0.55, lid: 0.6, cheek: 0.45, gaze: [-0.14, -0.05] },
      { lid: 0.9, slant: 0.3 },
    ),
    weapon: put([0, -4, 0, 1.1], fork),
    burst: put([-6, 14, 180, 1.1], flame),
  },
});
