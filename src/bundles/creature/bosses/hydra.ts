/*
 * Builds a many-headed boss on the `beast` body from one head drawing, one neck function and one
 * basic eye. The middle head is a part of its own, the side heads belong to the neck part, and the
 * rear ones are put into the cape in darker colours. Eyes are kept apart from the head drawing, so
 * each head can have its own expression. A change to the shared head, neck or eye therefore shows
 * in several places at once.
 */
import {
  both,
  face,
  fang,
  flat,
  form,
  type Look,
  line,
  oval,
  put,
  recolored,
  type Spot,
  stroke,
  swell,
  trim,
  whole,
} from '#bundles/art/pen';
import { beast } from '#bundles/creature/anatomy/bodies';
import { shock } from '#bundles/creature/anatomy/parts';
import { boss } from '#bundles/creature/MonsterFigure';

/**
 * The variants spread this and override a few fields, so a new value here reaches each eye that
 * doesn't set its own. The rear heads use `eye` for the iris because their recolouring swaps `fin`
 * for `dusk` but leaves `eye` bright.
 */
const serpentEye: Look = {
  x: 17,
  y: -36,
  r: 10,
  ball: 'gold',
  iris: 'gold',
  slit: true,
  pupil: 0.8,
  lid: 0.45,
  slant: 0.55,
};
/**
 * Kept whole because it is used twice: spread into the parts for the middle head, and for its
 * crosses on the side heads.
 */
const serpentFace = face(serpentEye);

/** The head drawing is reused for three heads. */
const serpentHead = [
  both(
    form('fin', 'M26 -46 L56 -56 Q48 -44 58 -34 Q46 -30 50 -16 L26 -18Z'),
    line('M34 -34 L50 -34', 1.8, 'fin-'),
    form('bone', stroke('M17 -54 Q30 -64 27 -82', 13, 10, 1)),
  ),
  form('fin', whole('M0 -80 Q8 -70 9 -56 L0 -54')),
  form('skin', whole('M0 -14 L26 -14 Q24 22 0 24')),
  trim('maw', whole('M0 -14 L21 -14 Q19 16 0 18')),
  flat('pink', whole('M0 4 Q10 4 10 11 Q6 17 0 17')),
  both(fang(15, -6, 4, 16), fang(5, -3, 2.6, 7)),
  form('skin', whole('M0 -62 C22 -62 35 -52 35 -34 Q36 -24 29 -18 Q30 -6 16 -5 Q8 -2 0 -2')),
  both(put([8, -14, -30], flat('ink', oval(0, 0, 3.4, 2)))),
  flat('skin-', whole('M0 -58 L5 -52 L0 -44')),
];

/**
 * The path has to run from the body to the head, because the widths follow it: 42 at the start, 30
 * at the end. The belly stripe takes the same path, 16 narrowing to 12, which leaves 9 of skin on
 * each side at the head.
 */
const serpentNeck = (path: string) => [
  form('skin', stroke(path, 42, 32, 30)),
  flat('belly', stroke(path, 16, 12, 12)),
];

/**
 * Serves the front and hind legs alike. The claws start at y 24 and end at 34, beyond the paw;
 * with hind joints 11 higher than the front ones, the hind feet stand further back.
 */
const clawedLeg = [
  form('skin', 'M-12 -8 Q2 -22 15 -6 Q17 6 15 12 Q22 18 20 28 Q2 33 -16 28 Q-17 18 -11 12Z'),
  [-8, 2, 12].map((x) => fang(x, 24, 3.6, 10)),
];

/**
 * Holds x, y, angle and scale. The side head, its eyes and its crosses are separate parts that
 * must share this spot, or the eyes would slip off the face. It lies close to the neck's end at 62
 * -30; an eye of radius 10 comes out at 8.2.
 */
const SIDE_HEAD: Spot = [64, -26, 22, 0.82];

/** The three front heads look furious, bored and mad; two more are in the shadow behind them. */
export default boss('m_hydra', {
  body: beast,
  extent: [150, 224],
  size: 1.55,
  palette: {
    skin: '#8c5be8',
    belly: '#ffdf94',
    fin: '#2fe0c0',
    shadow: '#6244b4',
    dusk: '#22a8a0',
    eye: '#2fe0c0',
  },
  joints: {
    head: ['torso', 0, -116],
    legL: ['root', -32, -29],
    legR: ['root', 32, -29],
    hindL: ['root', -54, -40],
    hindR: ['root', 54, -40],
  },
  parts: {
    cape: both(
      recolored(
        { skin: 'shadow', belly: 'shadow', fin: 'dusk' },
        serpentNeck('M10 10 C24 -50 70 -60 76 -112'),
        put(
          [78, -108, 20, 0.68],
          serpentHead,
          face({ ...serpentEye, ball: 'ink', iris: 'eye', slit: false, pupil: 0.6 }).eyes,
        ),
      ),
    ),
    tail: [
      form('fin', 'M86 14 Q80 -8 104 -18 Q112 8 86 14Z'),
      form('skin', stroke('M20 20 Q74 50 92 8', 30, 18, 6)),
    ],
    hind: clawedLeg,
    leg: clawedLeg,
    torso: [
      form('skin', whole('M0 -126 L14 -124 Q14 -84 22 -62 C48 -56 58 -36 56 -18 Q50 14 0 16')),
      both(
        [
          [36, -42],
          [45, -30],
          [34, -28],
        ].map(([x, y]) => flat('skin+', oval(x, y, 4, 3))),
      ),
      swell('belly', whole('M0 -120 L8 -120 Q8 -80 13 -58 Q30 -30 24 -4 Q18 13 0 13')),
      [
        [-76, 9],
        [-62, 11],
        [-47, 17],
        [-31, 22],
        [-15, 24],
        [0, 20],
      ].map(([y, x]) => line(`M${-x} ${y} Q0 ${y + 6} ${x} ${y}`, 1.8, 'belly-')),
    ],
    neck: [serpentNeck('M0 20 C14 0 56 8 62 -30'), put(SIDE_HEAD, serpentHead)],
    sideEyesL: put(SIDE_HEAD, face({ ...serpentEye, lid: 0.1, slant: 0, hood: 'skin-' }).eyes),
    sideEyesR: put(
      SIDE_HEAD,
      face({ ...serpentEye, lid: 2, pupil: 0.3, slit: false, brow: null }, { r: 12 }).eyes,
    ),
    sideCrosses: put(SIDE_HEAD, serpentFace.crosses),
    head: serpentHead,
    ...serpentFace,
    burst: put([0, 0, 0, 1.4], shock('fin')),
  },
});
