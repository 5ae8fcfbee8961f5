import { both, face, fang, flat, form, line, oval, stroke, trim, whole } from '#bundles/art/pen';
import { spirit } from '#bundles/creature/anatomy/bodies';
import { shock } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A mournful ghost that screams when it attacks. */
export default monster('m_ghost', {
  body: spirit,
  extent: [88, 144],
  palette: { skin: '#eefaff', eye: '#62f2d4' },
  joints: { armL: ['torso', -34, -30], armR: ['torso', 34, -30], head: ['torso', 0, -22] },
  pace: 1.1,
  bust: ['root'],
  parts: {
    torso: [
      form(
        'skin',
        'M-42 -52 C-44 -88 -20 -100 2 -100 Q16 -100 22 -110 Q30 -102 28 -92 Q44 -78 42 -50 C41 -26 38 -8 52 8 Q40 18 28 8 Q24 26 6 12 Q-6 28 -18 10 Q-34 20 -44 8 Q-38 -20 -42 -52Z',
      ),
      [line('M-18 6 Q-16 -4 -17 -10', 2.4, 'skin-'), line('M26 4 Q22 -4 22 -12', 2.4, 'skin-')],
    ],
    arm: form('skin', 'M0 -8 Q14 -20 26 -12 Q32 -4 28 8 L22 2 L17 9 L13 2 Q8 8 0 8Z'),
    head: [
      both(flat('pink', oval(29, -20, 6, 4), 0.6)),
      trim('maw', 'M-14 -18 L-7 -14 L0 -19 L7 -14 L14 -18 Q14 2 0 2 Q-14 2 -14 -18Z'),
      trim('pink', stroke('M2 -3 L4 6', 11, 12)),
    ],
    ...face({ x: 17, y: -39, r: 10.5, ball: 'ink', pupil: 0.48, lid: 0.7, slant: -0.5, brow: null }),
    roar: [
      trim('maw', whole('M0 -24 Q20 -28 22 -8 Q22 26 0 26')),
      flat('pink', oval(0, 18, 11, 6)),
      both(fang(12, -23, 5, 15), fang(3.5, -23, 3.5, 8)),
    ],
    burst: shock('eye'),
  },
});
