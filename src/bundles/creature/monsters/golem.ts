import { face, flat, form, line, lit, oval, puff, put, stroke, trim, whole } from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { smash } from '#bundles/creature/anatomy/gaits';
import { shock } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A sleepy rock golem with a flower on top. */
export default monster('m_rock-golem', {
  body: brute,
  extent: [130, 160],
  palette: { skin: '#a6a1bd', moss: '#8fd14a', eye: '#ffb62e' },
  size: 1.05,
  joints: { head: ['torso', 0, -50, -3] },
  pace: 1,
  motions: { attack: smash },
  parts: {
    leg: [
      form('skin-', 'M-12 -4 L14 -4 L14 16 L-10 16Z'),
      form('skin', 'M-11 12 L14 9 L22 20 L22 34 L-14 34 L-15 20Z'),
    ],
    arm: [
      form('skin-', 'M8 6 L32 4 L36 36 L12 38Z'),
      form('skin', 'M6 34 L30 26 L48 38 L50 64 L38 78 L12 78 L2 62Z'),
      [line('M18 64 L19 77', 2.4), line('M33 64 L32 77', 2.4), flat('skin+', 'M8 36 L29 29 L44 39 L24 46Z')],
      form('skin', 'M-8 -16 L12 -30 L36 -22 L44 2 L30 18 L2 16Z'),
      form('moss', 'M-9 -16 L12 -32 L37 -23 L40 -10 Q34 -4 30 -12 Q24 0 17 -10 Q10 -6 7 -14 Q-2 -6 -9 -16Z'),
    ],
    torso: [
      form('skin-', whole('M0 -16 L30 -16 L32 2 L16 10 L0 10')),
      form('skin', whole('M0 -84 L36 -80 L52 -54 L42 -22 L22 -6 L0 -4')),
      [line('M-8 -28 L-22 -22 L-28 -12', 2.2), line('M10 -30 L24 -34 L34 -28', 2.2)],
      trim('ink', whole('M0 -41 L11 -26 L0 -11')),
      lit('eye', whole('M0 -38 L8 -26 L0 -14')),
      flat('white', whole('M0 -32 L3.5 -26 L0 -20')),
    ],
    head: [
      form('skin', 'M-32 -48 L-14 -62 L22 -60 L37 -44 L38 -8 L-38 -8Z'),
      flat('ink', 'M-30 -16 L30 -16 L30 -4 L-30 -4Z'),
      form(
        'skin',
        'M-42 -16 L-28 -19 L-23 -9 L-8 -8 L-3 -13 L4 -8 L22 -9 L28 -20 L42 -15 L38 2 L24 9 L-26 9 L-39 1Z',
      ),
      line('M22 -58 L18 -50 L23 -47', 2),
      form(
        'moss',
        'M-35 -47 L-15 -66 L14 -64 Q16 -53 6 -54 Q0 -46 -8 -52 Q-16 -44 -22 -50 Q-28 -42 -35 -47Z',
      ),
    ],
    ...face({ x: 17, y: -29, r: 9, ball: 'ink', pupil: 0.7, slant: -0.22, lid: 0.35, brow: 'skin-' }),
    hat: [
      trim('moss', stroke('M-6 -66 Q-5 -73 -10 -80', 3)),
      trim('pink', puff(-11, -84, 10, 10, 5, 0.45)),
      flat('gold', oval(-11, -84, 3)),
    ],
    burst: put([0, 0, 0, 1.2], shock()),
  },
});
