import { both, face, fang, flat, form, oval, put, stroke, swell, trim, whole } from '#bundles/art/pen';
import { flier } from '#bundles/creature/anatomy/bodies';
import { batWing, rake } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A big-eyed, hungry bat. */
export default monster('m_bat', {
  body: flier,
  extent: [96, 130],
  size: 0.8,
  palette: { skin: '#8a66e0', wing: '#f77cc6', fur: '#dcc6ff', eye: '#e8451f' },
  joints: { head: ['torso', 0, -8] },
  pace: 0.4,
  parts: {
    wing: put([0, 0, 0, 1.08], batWing),
    leg: form('wing', stroke('M0 0 L2 12', 6, 8)),
    torso: [form('skin', oval(0, -12, 23, 20)), swell('fur', whole('M0 -14 L16 -12 L11 -1 L6 -3 L0 5'))],
    head: [
      both(
        form('skin', 'M8 -54 Q18 -84 42 -92 Q52 -62 34 -38Z'),
        flat('wing', 'M20 -56 Q26 -74 38 -80 Q42 -62 32 -48Z'),
      ),
      form('skin', whole('M0 -68 L6 -60 Q36 -58 38 -30 L44 -20 L36 -18 Q28 2 0 2')),
      trim('maw', 'M-15 -15 Q0 -10 15 -15 Q10 -3 0 -3 Q-10 -3 -15 -15Z'),
      both(fang(8, -13, 3.4, 12)),
      trim('pink', whole('M0 -24 L4 -20 L0 -17')),
    ],
    ...face({ x: 17, y: -34, r: 12, ball: 'gold', pupil: 0.72, lid: 2, slit: true, brow: null }),
    burst: put([0, 0, 0, 0.8], rake),
  },
});
