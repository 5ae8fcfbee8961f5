/*
 * Builds a boss of rock on the `brute` body, with landscape pieces scattered over it. The peaks go
 * into the cape, the pines into the arm, and the legs and arms are the golem's drawings enlarged,
 * so changes to the golem reach this boss too. The cracks, the mouth and the burst all take the
 * `eye` colour and change with it. Its joints set head, arms and legs anew, and `smash` is its
 * attack.
 */
import {
  both,
  box,
  face,
  form,
  line,
  lit,
  put,
  scatter,
  stroke,
  swell,
  trim,
  twinAt,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { smash } from '#bundles/creature/anatomy/gaits';
import { shock } from '#bundles/creature/anatomy/parts';
import { crystal } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';
import golem from '#bundles/creature/monsters/golem';

/**
 * The origin is at the foot of the trunk, so a scattered tree leans and shrinks about its root.
 * The one placed with 26 and 0.75 tilts by 26 degrees and rises 28.5 instead of 38. The arm lists
 * the trees before the golem's arm, which then covers their roots.
 */
const pine = [form('wood', box(0, -2, 5, 10)), form('pine', whole('M0 -38 L9 -23 L5 -23 L14 -7 L0 -6'))];

/**
 * The snow repeats the rock's corners at 0 -78, 14 -56 and 22 -52, so both outlines must be edited
 * together or the cap comes off the summit. Later copies cover earlier ones, which is why the
 * tallest is last in the cape: at scale 1.2 from y -38 its top reaches -131.6.
 */
const peak = [
  form('skin-', 'M-44 10 L-26 -40 L-16 -46 L0 -78 L14 -56 L22 -52 L46 10Z'),
  swell('white', 'M-17 -45 L0 -78 L14 -56 L22 -52 L26 -40 L14 -45 L7 -36 L-1 -48 L-9 -39Z'),
];

/** A walking mountain: snow on its back, woods on its shoulders, moss for a beard. */
export default boss('m_golem-head', {
  body: brute,
  extent: [160, 216],
  pace: 1.4,
  palette: { skin: '#c49a78', moss: '#7cc84a', pine: '#2fa86c', eye: '#ffb62e', gem: '#c77cff' },
  joints: {
    head: ['torso', 0, -62],
    ...twinAt('arm', 'torso', 52, -66, -6),
    ...twinAt('leg', 'root', 26, -38),
  },
  motions: { attack: smash },
  parts: {
    cape: scatter(
      [
        [-42, -24, -8, 0.95],
        [40, -22, 8, 1.1],
        [-4, -38, 0, 1.2],
      ],
      peak,
    ),
    leg: put([0, 0, 0, 1.15], golem.kind.parts.leg!),
    arm: [
      scatter(
        [
          [22, -28, 10],
          [38, -20, 26, 0.75],
        ],
        pine,
      ),
      put([0, 0, 0, 1.18], golem.kind.parts.arm!),
      lit('eye', stroke('M22 58 L32 52 L40 62 L48 56', 3)),
    ],
    torso: [
      form('skin-', whole('M0 -16 L38 -16 L40 2 L20 12 L0 12')),
      form('skin', whole('M0 -96 L44 -90 L62 -60 L52 -24 L28 -6 L0 -4')),
      both(lit('eye', stroke('M16 -14 L28 -24 L38 -22 L44 -36', 3.5, 2))),
    ],
    head: [
      form('skin', whole('M0 -62 L26 -60 L39 -44 L38 -6 L0 -4')),
      form('moss', whole('M0 -20 Q24 -24 41 -20 Q50 -4 38 6 Q40 22 26 22 Q24 38 12 34 Q8 46 0 48')),
      both(line('M22 4 Q22 12 18 18', 2, 'moss-'), line('M8 14 Q9 22 6 28', 2, 'moss-')),
      trim('ink', whole('M0 -12 L15 -10 L18 3 L0 1')),
      lit('eye', whole('M0 -6 L11 -5 L13 0 L0 -1')),
      form('skin+', whole('M0 -40 L5 -38 L10 -18 L0 -14')),
    ],
    ...face({ x: 20, y: -33, r: 9, ball: 'ink', pupil: 0.75, slant: 0.35, lid: 0.5, brow: null }),
    hat: [
      both(form('white', 'M4 -42 L10 -50 L46 -60 L41 -51 L48 -48 L32 -45Z')),
      scatter(
        [
          [-25, -60, -24, 0.65],
          [25, -60, 24, 0.65],
          [-13, -62, -10, 0.85],
          [13, -62, 10, 0.85],
          [0, -62, 0, 1.1],
        ],
        crystal('gem'),
      ),
    ],
    burst: put([0, 0, 0, 1.7], shock('eye')),
  },
});
