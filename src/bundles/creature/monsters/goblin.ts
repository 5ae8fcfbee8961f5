import { both, face, fang, flat, form, oval, stroke, thinArm, thinLeg, trim, whole } from '#bundles/art/pen';
import { biped } from '#bundles/creature/anatomy/bodies';
import { slash } from '#bundles/creature/anatomy/parts';
import { dagger } from '#bundles/creature/anatomy/props';
import { monster } from '#bundles/creature/MonsterFigure';

/** A sly little pirate. */
export default monster('m_goblin', {
  body: biped,
  extent: [84, 138],
  size: 0.92,
  palette: { skin: '#a5dc46', cloth: '#ee4545', eye: '#d9651c' },
  pace: 0.5,
  parts: {
    leg: thinLeg('skin', 'skin', 10),
    arm: thinArm('skin', 10),
    torso: [
      form('wood', whole('M0 -38 L17 -36 Q25 -16 25 6 L16 2 L9 10 L0 4')),
      trim('leather', stroke('M-21 -8 Q0 -3 21 -8', 7)),
      trim('gold', oval(0, -5, 4.5)),
    ],
    head: [
      form('cloth', 'M26 -64 Q28 -88 44 -92 Q48 -80 40 -70 Q54 -82 66 -74 Q54 -60 32 -58Z'),
      both(
        form('skin', 'M34 -44 Q56 -56 80 -52 Q72 -20 38 -16Z'),
        flat('pink', 'M44 -38 Q56 -46 70 -46 Q62 -29 44 -25Z'),
      ),
      trim('gold', oval(-60, -21, 4, 5.5)),
      form('skin', whole('M0 -70 C26 -70 42 -56 43 -34 C50 -8 26 7 0 7')),
      form('cloth', 'M-43 -44 C-44 -84 42 -86 43 -48 Q0 -64 -43 -44Z'),
      [
        [-22, -62],
        [-2, -68],
        [19, -64],
      ].map(([x, y]) => flat('bone', oval(x, y, 3.4, 2.8))),
      trim('maw', 'M-24 -15 Q0 -8 27 -19 Q21 1 1 1 Q-17 1 -24 -15Z'),
      flat('pink', oval(3, -2, 9, 3)),
      fang(-13, -12, 4, 8),
      fang(16, -14, 4, 9),
      trim('skin-', whole('M0 -27 Q7 -24 7 -19 Q4 -15 0 -15')),
    ],
    ...face(
      { x: 20, y: -34, r: 12, ball: 'bone', lid: 0.35, slant: 0.4, cheek: 0.7 },
      { y: -35, r: 13, lid: 1, slant: 0.15, cheek: 2, pupil: 0.48 },
    ),
    weapon: dagger,
    burst: slash,
  },
});
