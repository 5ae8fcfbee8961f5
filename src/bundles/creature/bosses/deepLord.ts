/*
 * Describes a squid boss that brings its own body, with joints and motions, where other bosses
 * borrow a shared one. Idle and run come from writhe with different reach, the attack is built
 * through attackOf, and the death is the shared fall, which also names joints that this body
 * lacks. The weapon hangs from armL, so the anchor follows that tentacle through every motion. The
 * eye patch is drawn in both eyes and crosses: one set can replace the other and the patch stays,
 * which means its two copies must be kept equal.
 */
import {
  both,
  cross,
  type Drawing,
  eye,
  fang,
  flat,
  form,
  headAt,
  line,
  type Motion,
  mirrored,
  oval,
  pair,
  put,
  squash,
  star,
  stroke,
  trim,
  twin,
  wave,
  whole,
} from '#bundles/art/pen';
import { attackOf, fall } from '#bundles/creature/anatomy/gaits';
import { shock } from '#bundles/creature/anatomy/parts';
import { skull } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';

/** A tentacle along a path, with suckers at the given points. */
const tentacle = (slot: string, path: string, ...suckers: [x: number, y: number][]): Drawing => [
  form(slot, stroke(path, 28, 22, 15, 5)),
  suckers.map(([x, y], i) => trim('belly', oval(x, y, 4 - 0.5 * i))),
];

/**
 * Makes a loop in which the tentacles curl out of step: the two poses of a pair are 0.4 or 0.5 of
 * a cycle apart, and the arms use other lags than the mid and leg pairs. Reach scales only the
 * angles, so idle at 4 and run at 11 share the same bob and squash of the head. Only the first leg
 * pose stretches as well, on the same wave that turns it, which keeps the legs from looking like
 * copies.
 */
const writhe =
  (reach: number): Motion =>
  (phase) => ({
    head: { y: 3 * wave(phase), ...squash(0.03 * wave(phase, 0.2)) },
    weapon: { angle: reach * wave(phase, 0.4) },
    ...pair('arm', { angle: reach * wave(phase, 0.2) }, { angle: reach * wave(phase, 0.6) }),
    ...pair('mid', { angle: reach * wave(phase, 0.5) }, { angle: reach * wave(phase) }),
    ...pair(
      'leg',
      { angle: reach * wave(phase), sy: 1 + 0.1 * wave(phase) },
      { angle: reach * wave(phase, 0.5) },
    ),
  });

/** A giant squid with a captain's hat and an anchor. */
export default boss('m_giant-squid', {
  body: {
    hidden: ['burst'],
    joints: [
      ['weapon', 'armL', -66, -34, -34],
      ...twin('arm', 'root', 36, -56),
      ...twin('mid', 'root', 28, -46),
      ...twin('leg', 'root', 13, -46),
      ...headAt('root', 0, -42),
      ['burst', 'root', 0, 0],
    ],
    motions: {
      idle: writhe(4),
      run: writhe(11),
      attack: attackOf((wind, blow) => ({
        head: { y: 8 * blow - 8 * wind, angle: 6 * wind - 5 * blow },
        weapon: { angle: -50 * blow },
        ...pair('arm', { angle: 78 * blow - 26 * wind, x: 8 * wind }),
        ...pair('mid', { angle: -16 * wind }),
      })),
      dead: fall,
    },
  },
  extent: [130, 196],
  pace: 1.3,
  palette: { skin: '#f2609c', belly: '#ffe0d0', cloth: '#3a56a8', eye: '#ffc83a', weed: '#3fd0a0' },
  parts: {
    arm: tentacle(
      'skin',
      'M0 0 C44 16 74 -8 58 -40 C50 -58 66 -72 78 -60',
      [30, 6],
      [48, 0],
      [61, -14],
      [62, -30],
    ),
    mid: tentacle('skin-', 'M0 0 C10 34 40 48 62 34 C72 24 62 12 54 20'),
    leg: tentacle('skin', 'M0 0 C-4 30 6 48 26 44 C38 38 32 26 26 30', [-1, 20], [4, 34], [15, 43]),
    head: [
      form('skin-', whole('M0 -162 Q20 -142 50 -118 Q40 -104 20 -102 L0 -102')),
      form('skin', whole('M0 -156 C24 -134 42 -100 40 -62 C62 -48 58 -10 34 2 Q16 12 0 10')),
      [
        [-10, -124, 5],
        [8, -132, 3.5],
        [12, -114, 6],
      ].map(([x, y, r]) => flat('skin+', oval(x, y, r))),
      trim('maw', whole('M0 -16 Q14 -18 19 -8 Q14 5 0 5')),
      both(fang(11, -14, 3.6, 10), fang(3.6, -15, 3.4, 7), fang(7, 4, 3, -6)),
      line('M-44 -62 L50 -24', 3),
    ],
    eyes: [
      mirrored(
        eye(
          { x: 24, y: -36, r: 16, ball: 'eye', iris: 'eye', slit: true, pupil: 0.75, lid: 0.4, slant: 0.4 },
          -1,
        ),
      ),
      trim('cloth-', oval(25, -35, 14, 15)),
      flat('gold', star(25, -35, 7, 4, 0.4)),
    ],
    crosses: [put([-24, -36], cross(15)), trim('cloth-', oval(25, -35, 14, 15))],
    hat: put(
      [0, -62, -5],
      form('cloth', whole('M0 -46 Q24 -46 34 -24 Q48 -20 66 -28 Q62 2 36 2 Q16 -2 0 6')),
      both(trim('gold', stroke('M0 -45 Q24 -45 34 -23 Q48 -19 65 -27', 5.5))),
      put([0, -19, 0, 0.95], skull),
      trim('weed', stroke('M48 -20 Q56 -8 50 2 Q46 10 53 18', 8, 7, 3)),
    ),
    weapon: [
      form('steel', stroke('M0 44 L0 -62', 10)),
      form('wood', stroke('M-17 34 L17 34', 8)),
      form('steel', whole('M0 -80 Q26 -72 33 -50 L41 -52 L32 -28 L16 -44 L24 -47 Q18 -61 0 -63')),
    ],
    burst: put([0, 0, 0, 1.5], shock('#7fe3ff')),
  },
});
