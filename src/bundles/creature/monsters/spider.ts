import { both, face, fang, flat, form, line, oval, put, stroke, trim, whole } from '#bundles/art/pen';
import { crawler } from '#bundles/creature/anatomy/bodies';
import { shock, spindle } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A spider with an unblinking stare. */
export default monster('m_spider-alt', {
  body: crawler,
  extent: [112, 120],
  size: 0.95,
  palette: { skin: '#6a54b8', face: '#b9a2f5', mark: '#ffa53a', eye: '#ff3c5a' },
  pace: 0.4,
  parts: {
    hind: spindle(50),
    mid: spindle(52),
    leg: spindle(40),
    torso: [
      form('skin', whole('M0 -76 C28 -76 44 -56 43 -32 Q40 4 0 6')),
      flat('mark', whole('M0 -62 Q10 -70 20 -69 Q12 -60 0 -53')),
      flat('mark', whole('M0 -46 Q18 -58 34 -55 Q22 -44 0 -35')),
    ],
    head: [
      both(form('bone', stroke('M13 -6 Q18 8 6 15', 11, 9, 1))),
      form('face', whole('M0 -56 C24 -56 35 -42 35 -26 L39 -18 L32 -16 Q24 1 0 1')),
      both(trim('eye', oval(8, -45, 3.8)), flat('white', oval(8, -46, 1.4))),
      line('M-7 -10 Q0 -4 7 -10', 2.4),
    ],
    ...face({ x: 15, y: -25, r: 12, ball: 'maw', pupil: 0.78, lid: 2, gaze: [0, 0], brow: null }),
    roar: [
      both(flat('ink', stroke('M3 -30 L29 -41', 7, 4))),
      trim('maw', whole('M0 -13 Q12 -15 17 -10 Q14 8 0 8')),
      both(fang(9, -12, 4, 15)),
    ],
    burst: put([0, 16, 0, 1.15], shock()),
  },
});
