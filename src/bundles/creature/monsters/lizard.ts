import {
  both,
  face,
  fang,
  flat,
  form,
  line,
  oval,
  stroke,
  swell,
  thinArm,
  thinLeg,
  trim,
  whole,
} from '#bundles/art/pen';
import { biped } from '#bundles/creature/anatomy/bodies';
import { slash } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A lizard scout whose eyes look in different directions. */
export default monster('m_lizardman', {
  body: biped,
  size: 0.92,
  extent: [84, 136],
  pace: 0.45,
  palette: { skin: '#35cfa0', belly: '#fff0a8', frill: '#ff8a3a', cloth: '#4672f0', eye: '#ffc83a' },
  joints: { weapon: ['armL', -17, 21, -46] },
  parts: {
    tail: form('skin', stroke('M4 2 C40 30 80 18 76 -10 C72 -28 52 -22 58 -8', 22, 16, 10, 5)),
    leg: [thinLeg('skin', 'skin', 10), [-3, 4, 11].map((x) => fang(x, 21, 2.4, 6))],
    arm: thinArm('skin', 9),
    torso: [
      form('skin', whole('M0 -38 L15 -36 Q24 -14 19 4 L0 8')),
      swell('belly', oval(0, -11, 11, 17)),
      trim('cloth', stroke('M-16 -32 L18 -4', 7)),
    ],
    head: [
      both(form('frill', 'M14 -54 L48 -72 Q46 -56 64 -48 Q54 -36 66 -22 Q50 -18 52 -2 L16 -4Z'), [
        line('M30 -42 L58 -47', 2, 'frill-'),
        line('M34 -26 L60 -22', 2, 'frill-'),
      ]),
      form('frill', whole('M0 -82 Q8 -70 9 -54 L0 -50')),
      both(form('skin', oval(22, -50, 18))),
      form('skin', whole('M0 -56 Q30 -52 38 -32 C48 -10 24 6 0 6')),
      swell('belly', whole('M0 -8 Q22 -8 36 -18 Q30 4 0 5')),
      line('M-36 -20 Q0 2 36 -20', 2.8),
      trim('pink', 'M4 -9 L11 -10 L13 3 L19 11 L11 7 L6 13 L7 3Z'),
      both(flat('ink', oval(6, -22, 2, 2.6))),
    ],
    ...face(
      { x: 23, y: -50, r: 12, lid: 2, pupil: 0.58, gaze: [0.32, -0.22], brow: null },
      { lid: 0.45, slant: 0, gaze: [0.3, 0.25], hood: 'skin-' },
    ),
    weapon: [
      form('wood', stroke('M0 26 L0 -62', 6)),
      form('steel', whole('M0 -94 L11 -68 L4 -58 L0 -58')),
      trim('cloth', stroke('M-5 -56 L5 -56', 7)),
    ],
    burst: slash,
  },
});
