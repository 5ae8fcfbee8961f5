/*
 * Builds a spider boss on the `crawler` body, with three pairs of legs that come from one function
 * and differ in length, knee height and joint. Torso and head both hang from the root, so a turn
 * of the torso doesn't carry the head along. In the head the ruff comes first and the face covers
 * its middle; the ruff's folds turn about 0 -26, the centre of the ruff, and have to move with it.
 */
import {
  both,
  type Drawing,
  face,
  fang,
  flat,
  form,
  gloss,
  line,
  oval,
  puff,
  put,
  scatter,
  stroke,
  trim,
  twinAt,
  whole,
} from '#bundles/art/pen';
import { crawler } from '#bundles/creature/anatomy/bodies';
import { shock } from '#bundles/creature/anatomy/parts';
import { boss } from '#bundles/creature/MonsterFigure';

/**
 * Draws a leg outwards from the hip at the origin, with the knee at 0.66 of the length and `rise`
 * above the hip. For 68 and 36 the knee is at 44.88 -36 and the foot at 68 32. The shin tapers
 * from 15 to 2 and comes first, so that the thigh and then the gold kneecap hide the seam. The
 * foot is 32 below the hip whatever the length, so the joint decides where it lands: the middle
 * pair, hung at -52 without a turn, reaches y -20.
 */
const longLeg = (length: number, rise: number): Drawing => [
  form('skin', stroke(`M${length * 0.66} ${-rise} Q${length * 1.08} ${-rise * 0.4} ${length} 32`, 15, 14, 2)),
  form('skin', stroke(`M0 0 Q${length * 0.3} ${-rise * 0.8} ${length * 0.66} ${-rise}`, 13)),
  put([length * 0.66, -rise, 20], fang(0, -4, 4.5, -16, 'mark'), form('gold', oval(0, 0, 8))),
];

/** A haughty spider with a silk ruff. */
export default boss('m_hanging-spider', {
  body: crawler,
  extent: [150, 180],
  pace: 0.7,
  palette: { skin: '#5c48a8', face: '#e0c8ff', mark: '#ff3c78', eye: '#ff3c5a' },
  joints: {
    torso: ['root', 0, -62],
    head: ['root', 0, -24],
    ...twinAt('hind', 'root', 38, -84, -26),
    ...twinAt('mid', 'root', 36, -52, 0),
    ...twinAt('leg', 'root', 22, -40, 12),
  },
  parts: {
    hind: longLeg(68, 36),
    mid: longLeg(74, 34),
    leg: longLeg(54, 20),
    torso: [
      both(
        scatter(
          [
            [24, -106, 22],
            [46, -88, 48],
          ],
          fang(0, 0, 6, -20, 'mark'),
        ),
      ),
      form('skin', whole('M0 -116 C38 -116 62 -88 60 -52 Q56 4 0 8')),
      flat('mark', whole('M0 -106 L20 -106 L6 -88 L24 -68 L0 -68')),
      both(flat('mark', oval(40, -72, 5, 8))),
      gloss('M-48 -76 Q-42 -98 -26 -106', 5),
    ],
    head: [
      form('white', puff(0, -26, 56, 42, 13, 0.14)),
      both([-50, -15, 20, 55].map((angle) => put([0, -26, angle], line('M30 0 L45 0', 1.6, 'face-')))),
      both(form('bone', stroke('M14 -4 Q23 12 8 23', 12, 10, 1))),
      form('face', whole('M0 -62 C24 -62 37 -50 37 -30 Q32 0 0 6')),
      both(trim('eye', oval(8, -49, 3.6)), trim('eye', oval(20, -50, 2.8)), line('M26 -35 L37 -42', 2.4)),
      trim('mark', whole('M0 -11 Q5 -16 14 -10 Q8 0 0 0')),
      line('M-13 -10 Q0 -4 13 -10', 1.8),
      flat('ink', oval(21, -13, 1.7)),
    ],
    ...face({ x: 17, y: -30, r: 11.5, lid: 0.15, slant: 0.3, pupil: 0.68, hood: 'mark' }),
    hat: [
      form('gold', whole('M0 -98 L7 -76 L17 -88 L19 -70 L32 -78 L26 -56 Q12 -62 0 -59')),
      trim('#5ef0ff', whole('M0 -78 L4 -70 L0 -63')),
    ],
    burst: put([0, 20, 0, 1.5], shock('mark')),
  },
});
