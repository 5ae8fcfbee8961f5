/*
 * Builds the figure named 'mubei' on a body written out here, with its own joints and motions
 * instead of a shared body. The wisp is the 'tail' part, a flame recoloured to the eye slot and
 * white. It hangs from the root at (50, -66), so it can drift without moving the stone. The stone
 * itself is the 'head' part, which the attack rocks, while idle, run and attack leave the soil in
 * 'torso' still.
 */
import {
  both,
  cross,
  face,
  flat,
  form,
  headAt,
  line,
  type Motion,
  put,
  recolored,
  scatter,
  stroke,
  trim,
  wave,
  whole,
} from '#bundles/art/pen';
import { fall } from '#bundles/creature/anatomy/gaits';
import { flame } from '#bundles/creature/anatomy/props';
import { monster } from '#bundles/creature/MonsterFigure';

/**
 * Serves both idle and run. While wave stays between -1 and 1, the eyes' alpha stays between 0.6
 * and 1, so they dim but never vanish. The 0.25 offset keeps tilt and height out of step.
 */
const rest: Motion = (phase) => ({
  tail: { y: 4 * wave(phase), angle: 6 * wave(phase, 0.25) },
  eyes: { alpha: 0.8 + 0.2 * wave(phase) },
});

/** Left by a dead monster in a raid. Only its wisp is animated. */
export default monster('mubei', {
  body: {
    joints: [['tail', 'root', 50, -66], ...headAt('root', 0, -8), ['torso', 'root', 0, 0]],
    motions: {
      idle: rest,
      run: rest,
      // The factor 1 - phase shrinks the rocking from 8 at phase 0 to 4 at 0.5 and 0 at 1, so the
      // stone ends unrotated whatever wave returns.
      attack: (phase) => ({ head: { angle: 8 * (1 - phase) * wave(3 * phase) } }),
      dead: fall,
    },
  },
  extent: [88, 118],
  pace: 1.8,
  bust: ['root'],
  palette: { skin: '#aeb2d0', soil: '#8a6248', moss: '#8fd14a', eye: '#62f2d4' },
  parts: {
    tail: put([4, 0, 8, 0.7], recolored({ '#ff7a24': 'eye', '#ffe45c': 'white' }, flame)),
    head: [
      form('skin-', 'M-30 0 L-30 -76 C-28 -118 44 -118 44 -72 L44 0Z'),
      form('skin', 'M-40 0 L-40 -72 C-40 -104 -8 -112 12 -106 L12 -94 L24 -98 Q36 -88 36 -72 L36 0Z'),
      line('M12 -94 L6 -86 L10 -80', 2),
      put(
        [-2, -26],
        [28, -28].map((angle) => put([0, 0, angle], flat('skin-', stroke('M-22 0 L22 0', 10, 0, 10)))),
      ),
      put([-2, -57, 0, 1.75], form('bone', whole('M0 -13 C10 -13 14 -7 14 -1 Q14 5 8 6 L7 12 L0 12'))),
      [-8, -2, 4].map((x) => line(`M${x} -43 L${x} -37`, 1.8)),
      trim('moss', 'M-41 -74 Q-40 -100 -14 -107 Q-8 -96 -18 -94 Q-20 -84 -29 -86 Q-30 -70 -41 -74Z'),
    ],
    eyes: put([-2, 0], face({ x: 10, y: -58, r: 5.5, ball: 'ink', pupil: 0.5, lid: 2, brow: null }).eyes),
    crosses: put([-2, 0], both(put([10, -58], cross(7)))),
    torso: [
      form('soil', 'M-54 2 Q-52 -14 -34 -14 Q-20 -22 -4 -15 Q16 -22 32 -14 Q54 -16 56 2 Q0 14 -54 2Z'),
      scatter(
        [
          [-40, -8, -10],
          [38, -6, 12, 0.8],
        ],
        form('moss', 'M-10 2 L-13 -14 L-4 -7 L0 -21 L4 -7 L13 -13 L10 2Z'),
      ),
    ],
  },
});
