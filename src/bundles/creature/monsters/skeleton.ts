import { both, face, flat, form, line, oval, put, stroke, thinArm, thinLeg, whole } from '#bundles/art/pen';
import { biped } from '#bundles/creature/anatomy/bodies';
import { slash } from '#bundles/creature/anatomy/parts';
import { sword } from '#bundles/creature/anatomy/props';
import { monster } from '#bundles/creature/MonsterFigure';

/** A blank stare under a borrowed helmet. */
export default monster('m_skeleton', {
  body: biped,
  extent: [80, 150],
  size: 0.92,
  palette: { skin: '#fff3d9', cloth: '#8d5cf0', helm: '#8496bd', eye: '#45e6ff' },
  parts: {
    leg: thinLeg('skin', 'skin', 7),
    arm: thinArm('skin', 7),
    tail: form(
      'cloth',
      'M-20 -26 L20 -26 Q34 -6 38 16 L26 10 L18 20 L0 12 L-16 20 L-25 10 L-37 16 Q-33 -8 -20 -26Z',
    ),
    torso: [
      form('skin', whole('M0 -6 L14 -7 Q17 5 0 7')),
      form('skin', whole('M0 -36 L16 -35 Q24 -16 12 -10 L0 -8')),
      both(line('M4 -22 Q10 -21 17 -24', 2.6), line('M4 -15 Q9 -14 14 -17', 2.6)),
    ],
    head: [
      form('skin', whole('M0 -72 C28 -72 43 -56 43 -34 C43 -20 37 -13 26 -11 L24 0 Q23 7 15 7 L0 7')),
      flat('ink', whole('M0 -22 L5 -13 L0 -14')),
      line('M-22 -6 Q0 -1 22 -6', 2.4),
      [-13, -4.5, 4.5, 13].map((x) => line(`M${x} -8 L${x} 2`, 2)),
    ],
    ...face(
      { x: 19, y: -30, r: 11.5, ball: 'ink', pupil: 0.42, lid: 2, brow: null },
      { r: 9.5, pupil: 0.36 },
    ),
    hat: put(
      [2, -52, 9],
      form('cloth', 'M-2 -28 Q-8 -54 14 -52 Q30 -50 34 -32 Q22 -42 6 -28Z'),
      form('helm', whole('M0 -34 C24 -32 37 -18 39 -2 L0 -2')),
      form('helm', stroke('M-45 2 Q0 -10 45 2', 9)),
      [-28, 0, 28].map((x) => flat('white', oval(x, x ? -2 : -4, 2))),
      line('M14 -29 L11 -22 L17 -18 L14 -12', 2),
    ),
    weapon: sword,
    burst: slash,
  },
});
