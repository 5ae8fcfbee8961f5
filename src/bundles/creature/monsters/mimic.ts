import { both, face, fang, flat, form, line, oval, stroke, whole } from '#bundles/art/pen';
import { blob } from '#bundles/creature/anatomy/bodies';
import { attackOf } from '#bundles/creature/anatomy/gaits';
import { monster } from '#bundles/creature/MonsterFigure';

/** A chest with a shifty look. */
export default monster('m_mimic-chest', {
  body: blob,
  extent: [104, 126],
  palette: { skin: '#b5603a', eye: '#e02f58' },
  joints: { head: ['torso', 0, -72, -7] },
  bust: ['root'],
  motions: {
    attack: attackOf((wind, blow) => ({ head: { y: 22 * blow - 24 * wind, angle: 7 * blow - 16 * wind } })),
  },
  parts: {
    torso: [
      form('maw', whole('M0 -84 L44 -84 L46 -36 L0 -36')),
      [
        [-26, -46],
        [-14, -50],
        [30, -47],
      ].map(([x, y]) => form('gold', oval(x, y, 8))),
      [-38, -22, -6, 22, 38].map((x) => fang(x, -40, 6, -15)),
      form('skin', whole('M0 -40 L50 -40 L45 0 L0 0')),
      line('M-44 -19 L44 -19', 2, 'skin-'),
      both(form('gold', 'M36 -40 L51 -40 L47 3 L33 3Z'), flat('gold-', oval(41, -8, 2.4))),
      form('gold', stroke('M-49 -38 L49 -38', 8)),
    ],
    tail: [
      form('pink', stroke('M6 -18 C16 -8 2 10 16 22', 18, 22, 22, 17)),
      line('M7 -14 C13 -6 5 6 13 17', 2, 'pink-'),
    ],
    head: [
      [-36, -18, 0, 18, 36].map((x) => fang(x, 0, 7, x % 36 ? 14 : 19)),
      form('skin', whole('M0 -50 L30 -50 Q52 -46 52 0 L0 0')),
      both(form('gold', 'M28 -52 L36 -51 Q55 -42 54 0 L40 0 Q41 -38 28 -52Z')),
      form('gold', stroke('M-52 -1 L52 -1', 9)),
      form('gold', whole('M0 -12 L8 -12 L8 4 L0 10')),
      flat('ink', stroke('M0 -4 L0 2', 5, 2.5)),
    ],
    ...face(
      {
        x: 19,
        y: -26,
        r: 11,
        ball: 'bone',
        lid: 0.3,
        slant: 0,
        gaze: [0.36, 0.2],
        pupil: 0.52,
        hood: 'skin-',
        brow: null,
      },
      { gaze: [-0.36, 0.2] },
    ),
  },
});
