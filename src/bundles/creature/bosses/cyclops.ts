/*
 * Describes a one-eyed boss as data on the shared body brute and exports what boss makes of it.
 * Only the head joint is given here, while a single arm and a single leg drawing serve both sides.
 * The eye is built directly with eye instead of through face, so the crosses that stand in for it
 * have to be supplied by hand, and both are centred on (0, -42).
 */
import {
  both,
  cross,
  eye,
  fang,
  flat,
  form,
  gripped,
  heavyArm,
  heavyLeg,
  line,
  lit,
  oval,
  puff,
  put,
  scatter,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { barrel, kilt, shock } from '#bundles/creature/anatomy/parts';
import { boss } from '#bundles/creature/MonsterFigure';

/**
 * Kept as a bare path so that each use picks its own colour and style. It is 84 tall, from y -60
 * to 24. On the drums, scale 0.26 makes it about 22, and the shift of 5 down centres it in the
 * bone disc of radius 12.
 */
const bolt = 'M4 -60 L-16 -14 L-3 -16 L-10 24 L18 -28 L4 -26 L20 -60Z';

/** One eye, one horn and a thundercloud for a beard. */
export default boss('m_cyclops', {
  body: brute,
  extent: [132, 196],
  pace: 1.1,
  palette: { skin: '#6f8cf0', cloud: '#e8ecff', cloth: '#ffb62e', spark: '#fff05c', eye: '#ffb020' },
  joints: { head: ['torso', 0, -62] },
  parts: {
    cape: [
      form('leather', stroke('M-66 -4 C-90 -124 90 -124 66 -4', 5)),
      both(
        scatter(
          [
            [66, -42, 30],
            [42, -84, 10],
          ],
          form('#d93a4a', oval(0, 0, 17)),
          form('bone', oval(0, 0, 12)),
          put([0, 5, 0, 0.26], flat('#d93a4a', bolt)),
        ),
      ),
    ],
    leg: [heavyLeg('skin', 'skin'), [-4, 5, 14].map((x) => trim('bone', oval(x, 31, 3.4, 3)))],
    arm: [heavyArm('gold'), put([16, 16, -24, 0.36], lit('spark', bolt))],
    torso: [
      barrel,
      kilt,
      both(flat('leather', 'M14 2 L22 1 L20 13Z'), flat('leather', 'M28 -2 L35 -3 L35 7Z')),
    ],
    head: [
      both(form('skin', oval(39, -34, 8, 11))),
      form('bone', stroke('M0 -68 Q-2 -88 6 -102', 22, 14, 1)),
      form('skin', whole('M0 -76 C26 -76 38 -60 38 -34 L36 -4 L0 0')),
      form('cloud', puff(0, 6, 48, 28, 9, 0.22)),
      both(line('M22 14 Q30 20 34 10', 2, 'cloud-')),
      trim('maw', 'M-20 -8 Q0 -14 20 -8 Q22 8 0 6 Q-22 8 -20 -8Z'),
      trim('bone', 'M-17 -8 Q0 -13 17 -8 L16 -3 L-16 -3Z'),
      both(fang(14, 6, 4, -14)),
    ],
    eyes: [
      eye({ x: 0, y: -42, r: 19, lid: 0.7, slant: 0, gaze: [0, 0.1], pupil: 0.56, brow: null }),
      form('cloud', whole('M0 -59 L32 -72 L29 -64 L35 -60 L0 -49')),
    ],
    crosses: put([0, -42, 0, 1.4], cross(13)),
    weapon: gripped([
      put([-2, -4, -8, 1.75], form('spark', bolt)),
      lit('white', stroke('M4 -96 L-14 -42', 2, 6, 2)),
    ]),
    burst: put([0, 0, 0, 1.6], shock('spark')),
  },
});
