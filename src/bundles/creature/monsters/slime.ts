import { face, fang, flat, form, gloss, oval, put, stroke, trim } from '#bundles/art/pen';
import { blob } from '#bundles/creature/anatomy/bodies';
import { shock } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A slime with a half-swallowed sword. */
export default monster('m_slime', {
  body: blob,
  extent: [104, 100],
  palette: { skin: '#3fc3ff', eye: '#2445a8' },
  bust: ['root'],
  parts: {
    torso: [
      form(
        'skin',
        'M-56 -6 Q-60 -16 -50 -22 C-58 -62 -32 -82 0 -82 C32 -82 58 -62 50 -22 Q62 -16 57 -5 Q52 3 36 1 Q26 8 10 4 Q-8 9 -24 3 Q-50 6 -56 -6Z',
      ),
      flat('skin-', 'M17 -77 L30 -72 L22 -56 L11 -52 L9 -61Z', 0.7),
      flat('skin+', 'M-38 -12 Q0 2 36 -14 Q30 -2 0 -2 Q-28 -2 -38 -12Z', 0.7),
      [
        [36, -26, 4],
        [29, -18, 2.5],
        [-38, -26, 3],
        [-2, -66, 3],
      ].map(([x, y, r]) => flat('skin+', oval(x, y, r))),
      gloss('M-41 -52 Q-35 -68 -18 -73', 6),
    ],
    tail: put(
      [25, -42, 24],
      form('steel', 'M-7 2 L-7 -12 L7 -12 L7 2 Q0 5 -7 2Z'),
      form('leather', stroke('M0 -14 L0 -30', 7)),
      form('gold', stroke('M-14 -13 L14 -13', 7)),
      form('gold', oval(0, -33, 5.5)),
    ),
    head: [
      trim('maw', 'M-15 8 Q0 12 16 6 Q14 24 0 24 Q-12 24 -15 8Z'),
      flat('pink', oval(1, 20, 7, 3.4)),
      fang(-7, 10, 3.4, 7),
    ],
    ...face(
      { x: 18, y: -6, r: 10.5, lid: 0.5, slant: 0.3, pupil: 0.7 },
      { y: -8, r: 13, lid: 2, brow: null },
    ),
    burst: shock('skin+'),
  },
});
