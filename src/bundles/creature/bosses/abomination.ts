/*
 * Describes one boss as data and hands it to boss, with seam as the one helper that computes
 * anything. The body brute is the base, and the joints given here place head, arms and legs
 * unevenly to make the figure lopsided. Drawings name palette slots instead of colours, so
 * recolored can turn the skin of a shared arm into raw on one side and patch on the other. Two of
 * the torso's seams trace the left and lower edges of the raw patch by repeating its corner
 * points, so patch and seams have to be moved together.
 */
import {
  both,
  box,
  type Drawing,
  face,
  fang,
  flat,
  form,
  gripped,
  heavyArm,
  heavyLeg,
  line,
  oval,
  put,
  recolored,
  scatter,
  stroke,
  swell,
  trim,
  twinAt,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { slash } from '#bundles/creature/anatomy/parts';
import { boss } from '#bundles/creature/MonsterFigure';

/** A seam between two points, with its stitches. */
function seam(x1: number, y1: number, x2: number, y2: number): Drawing {
  // The seam from (14, -70) to (22, -48) is about 23.4 long.
  const length = Math.hypot(x2 - x1, y2 - y1);
  // Math.atan2 gives radians and put takes degrees. It also copes with upright and leftward seams,
  // where dividing the differences would fail or lose the direction. The same seam comes out at
  // about 70 degrees.
  const angle = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
  // One stitch for each full 9 units: 23.4 gives two, at x 5 and 14. The last one ends at least 3
  // short of the seam's end, and a seam shorter than 9 gets none.
  const stitches = Array.from({ length: Math.floor(length / 9) }, (_, i) =>
    line(`M${5 + 9 * i} -4 L${6 + 9 * i} 4`, 1.7),
  );
  // Line and stitches are laid out along a level x axis, then turned and moved as one, so the
  // stitches cross the seam at any angle.
  return put([x1, y1, angle], line(`M0 0 L${length} 0`, 1.9), stitches);
}

/** Stitched together from mismatched parts, with a second mouth in the belly. */
export default boss('m_frankenstein-creature', {
  body: brute,
  extent: [146, 184],
  pace: 1.2,
  palette: {
    skin: '#9fd0a0',
    patch: '#c79ae0',
    raw: '#f5a69a',
    hair: '#4a3a64',
    eye: '#e0a020',
    cloth: '#7a6a9c',
  },
  joints: {
    head: ['torso', -4, -76, -6],
    armL: ['torso', -54, -70, 8],
    armR: ['torso', 52, -72, -4],
    ...twinAt('leg', 'root', 28, -34),
  },
  parts: {
    legL: heavyLeg('patch', 'leather'),
    legR: [heavyLeg('skin', 'skin'), [-4, 5, 14].map((x) => trim('bone', oval(x, 31, 3.4, 3)))],
    torso: [
      scatter(
        [
          [30, -92, 18],
          [46, -84, 38, 0.8],
        ],
        form('steel', box(0, -10, 9, 30, 2)),
        form('#8dff5a', oval(0, -28, 8)),
      ),
      form('cloth', whole('M0 -10 L50 -14 L48 12 L36 8 L26 16 L0 10')),
      form('skin', whole('M0 -106 C34 -106 58 -92 58 -64 C74 -30 60 4 0 6')),
      swell('raw', 'M14 -70 L56 -74 Q64 -56 64 -42 L22 -48Z'),
      [seam(14, -70, 22, -48), seam(22, -48, 62, -42), seam(-58, -46, -24, -62)],
      trim('maw', 'M-40 -38 Q0 -26 42 -34 Q32 -4 0 -4 Q-32 -6 -40 -38Z'),
      flat('pink', oval(4, -11, 17, 6)),
      [
        fang(-29, -35, 5.5, 13),
        fang(-14, -32, 6, 11),
        fang(14, -31, 6, 14),
        fang(30, -32, 5.5, 10),
        fang(-16, -7, 5, -10),
        fang(20, -8, 5, -8),
      ],
    ],
    armL: [recolored({ skin: 'raw' }, heavyArm('leather')), seam(2, 22, 30, 4)],
    armR: put([0, 0, 0, 1.3], recolored({ skin: 'patch' }, heavyArm('steel')), seam(2, 20, 28, 2)),
    head: [
      both(form('steel', box(36, -14, 16, 8, 1)), form('steel', box(44, -14, 7, 17, 2))),
      form('skin', 'M-30 -62 L30 -62 Q33 -30 32 -8 L-32 -8 Q-33 -30 -30 -62Z'),
      form(
        'hair',
        'M-33 -48 L-33 -68 L33 -68 L33 -50 L24 -57 L18 -51 L8 -58 L0 -52 L-10 -58 L-20 -52 L-25 -57Z',
      ),
      flat('maw', box(0, -12, 54, 12, 3)),
      [fang(-18, -7, 4.5, -13), fang(4, -7, 4, -8), fang(19, -7, 4, -10)],
      form('steel', 'M-36 -15 Q0 -2 36 -15 Q38 12 0 12 Q-38 12 -36 -15Z'),
      [-24, -8, 8, 24].map((x) => flat('steel-', oval(x, 3 - Math.abs(x) / 6, 2.2))),
    ],
    ...face(
      { x: 15, y: -34, r: 7.5, lid: 0.4, slant: 0.6, pupil: 0.55 },
      { x: 14, y: -35, r: 13, ball: 'bone', lid: 0.8, slant: 0.3, pupil: 0.34 },
    ),
    weapon: gripped([
      form('wood', stroke('M0 22 L0 -30', 10)),
      form('steel', 'M7 -24 L7 -92 L-40 -96 L-43 -72 L-35 -66 L-43 -60 L-38 -26Z'),
      flat('white', 'M-39 -94 L-41 -73 L-33 -66 L-41 -59 L-37 -28 L-28 -28 L-29 -93Z'),
      flat('ink', oval(-6, -81, 4.5)),
    ]),
    burst: put([-8, 0, 0, 1.5], slash),
  },
});
