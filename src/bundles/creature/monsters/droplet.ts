import { both, face, flat, form, gloss, line, oval, put, trim } from '#bundles/art/pen';
import { blob } from '#bundles/creature/anatomy/bodies';
import { shock } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** An angry drop of water. */
export default monster('m_mituan', {
  body: blob,
  extent: [84, 104],
  pace: 0.45,
  bust: ['root'],
  palette: { skin: '#7fe3ff', eye: '#2445a8' },
  parts: {
    torso: [
      form(
        'skin',
        'M12 -108 Q8 -84 26 -66 C58 -38 48 4 0 4 C-48 4 -56 -38 -30 -62 Q-18 -72 -12 -84 Q-4 -102 12 -108Z',
      ),
      gloss('M-32 -52 Q-20 -64 -10 -76', 5),
    ],
    tail: [put([40, -36, 35], form('skin', 'M0 -14 Q11 3 0 5 Q-11 3 0 -14Z'))],
    head: [
      both(flat('pink', oval(29, 12, 7, 4.5), 0.8)),
      trim('white', 'M-13 15 Q0 10 13 15 Q17 27 9 26 Q0 23 -9 26 Q-17 27 -13 15Z'),
      [-6, 0, 6].map((x) => line(`M${x} 14 L${x} 24`, 1.5)),
    ],
    ...face({ x: 16, y: -3, r: 11, lid: 0.35, slant: 0.6, pupil: 0.72 }),
    burst: shock('skin+'),
  },
});
