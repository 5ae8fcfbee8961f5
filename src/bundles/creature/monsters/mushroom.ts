import { both, face, flat, form, oval, stroke, thinLeg, trim, whole } from '#bundles/art/pen';
import { biped } from '#bundles/creature/anatomy/bodies';
import { butt } from '#bundles/creature/anatomy/gaits';
import { shock } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A mushroom with an offended look. */
export default monster('m_spotted-mushroom', {
  body: biped,
  extent: [96, 150],
  size: 0.9,
  palette: { skin: '#ffe6bd', cap: '#ff6a3c', leaf: '#7ed04b', eye: '#7a4634' },
  joints: { head: ['torso', 0, -4], armL: ['torso', -33, -20, 10], armR: ['torso', 33, -20, -10] },
  motions: { attack: butt },
  parts: {
    leg: thinLeg('skin', 'leather'),
    arm: form('skin', stroke('M1 0 Q9 3 11 12', 9, 9, 15)),
    head: [
      form('cap-', oval(0, -58, 56, 15)),
      form('skin', whole('M0 -64 L26 -64 Q28 -44 33 -22 C38 6 18 12 0 12')),
      flat('skin-', 'M-26 -64 L26 -64 L28 -48 Q0 -56 -28 -48Z'),
      both(flat('pink', oval(23, -15, 6, 4), 0.7)),
      trim('maw', 'M-9 -6 Q0 -20 9 -6 Q0 -9 -9 -6Z'),
    ],
    ...face({ x: 14, y: -31, r: 10, pupil: 0.7, lid: 0.15, slant: -0.05, hood: 'skin-', brow: null }),
    hat: [
      form('leaf', 'M16 -120 Q24 -146 46 -138 Q40 -118 16 -120Z'),
      form(
        'cap',
        'M-62 -54 C-66 -76 -42 -84 -28 -104 C-16 -126 16 -134 28 -110 C38 -88 66 -80 63 -56 Q50 -52 36 -60 Q0 -68 -32 -59 Q-50 -50 -62 -54Z',
      ),
      [
        [-36, -75, 9, 6],
        [-4, -86, 11, 9],
        [33, -77, 8, 6],
        [9, -111, 7, 5],
        [52, -65, 4, 3],
      ].map(([x, y, rx, ry]) => flat('bone', oval(x, y, rx, ry))),
    ],
    burst: shock('leaf+'),
  },
});
