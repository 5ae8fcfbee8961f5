import { both, face, fang, flat, form, line, oval, put, stroke, trim, twinAt, whole } from '#bundles/art/pen';
import { flier } from '#bundles/creature/anatomy/bodies';
import { rake } from '#bundles/creature/anatomy/parts';
import { boss } from '#bundles/creature/MonsterFigure';

/** A well-mannered vampire whose cloak is a pair of wings. */
export default boss('m_vampire-dracula', {
  body: flier,
  extent: [116, 192],
  palette: { skin: '#dfe0ff', coat: '#54448e', wing: '#e02f4c', hair: '#3e3468', eye: '#e02f4c' },
  joints: {
    torso: ['root', 0, -50],
    head: ['torso', 0, -50],
    ...twinAt('wing', 'torso', 18, -44),
    ...twinAt('arm', 'torso', 24, -42),
  },
  parts: {
    wing: [
      form('wing', 'M0 -6 Q26 -22 50 -62 Q96 -42 108 24 Q88 10 78 42 Q60 24 48 58 Q30 40 0 62Z'),
      [line('M51 -52 Q74 -16 78 36', 2.6, 'wing-'), line('M49 -52 Q54 0 48 50', 2.6, 'wing-')],
      put([50, -62, 8], fang(0, 0, 5, -18)),
      form('coat', stroke('M0 -4 Q26 -20 50 -60 Q94 -42 107 20', 14, 11, 3)),
    ],
    leg: [
      form('coat-', stroke('M0 -2 L0 22', 15, 10)),
      form('hair', 'M-6 20 L7 20 Q12 30 4 40 Q-6 34 -6 20Z'),
    ],
    torso: [
      form('coat', whole('M0 -70 L30 -76 L60 -102 Q58 -62 26 -48 L0 -48')),
      both(flat('wing', 'M26 -70 L54 -92 Q50 -64 26 -54Z')),
      form('coat', whole('M0 -54 L27 -52 Q24 -20 22 -10 L32 18 L10 6 L0 6')),
      trim('wing', whole('M0 -52 L16 -52 L12 -4 L0 2')),
      form('white', whole('M0 -54 L12 -52 L8 -40 L11 -34 L0 -22')),
      trim('gold', oval(0, -40, 5)),
      [-15, -6].map((y) => flat('gold', oval(0, y, 2.4))),
    ],
    armL: [
      form('coat', stroke('M0 0 Q14 8 18 22', 15, 13)),
      [13, 20, 27].map((x) => fang(x, 32, 3, 11)),
      form('skin', oval(20, 28, 10, 8)),
    ],
    armR: [
      form('coat', stroke('M0 0 Q10 24 26 16', 15, 13)),
      form('gold', 'M20 -14 L46 -14 Q46 2 36 5 L36 24 L42 28 L24 28 L30 24 L30 5 Q20 2 20 -14Z'),
      trim('maw', oval(33, -14, 11, 3)),
      form('skin', oval(32, 15, 9, 7.5)),
    ],
    head: [
      both(form('skin', 'M30 -40 L54 -54 Q50 -26 30 -20Z')),
      form('skin', whole('M0 -70 C24 -70 36 -58 35 -34 Q32 -6 0 8')),
      form('hair', whole('M0 -80 Q16 -80 34 -88 Q32 -78 38 -66 Q41 -50 35 -36 Q32 -54 22 -61 Q8 -60 0 -47')),
      flat('white', stroke('M-6 -62 Q-14 -72 -27 -77', 1, 8, 2)),
      trim('maw', 'M-16 -13 Q2 -8 20 -18 Q14 -2 0 -2 Q-10 -3 -16 -13Z'),
      [fang(-9, -11, 3.4, 13), fang(11, -13, 3.4, 14)],
      line('M-3 -20 L0 -17 L3 -20', 1.8),
    ],
    ...face(
      { x: 16, y: -33, r: 9.5, lid: 0.2, slant: 0.35, hood: '#a58ae0', slit: true, pupil: 0.7 },
      { lid: 0.6, slant: 0.35, arch: 2 },
    ),
    burst: put([0, 0, 0, 1.5], rake),
  },
});
