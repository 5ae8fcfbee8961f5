import { both, face, flat, form, hoofedLeg, oval, put, stroke, swell, trim, whole } from '#bundles/art/pen';
import { beast } from '#bundles/creature/anatomy/bodies';
import { shock } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A charging boar with an alarmed look. */
export default monster('m_boar', {
  body: beast,
  extent: [108, 140],
  palette: { skin: '#c97c42', hair: '#6e3448', muzzle: '#ffa39b', eye: '#d9352c' },
  pace: 0.4,
  parts: {
    hind: hoofedLeg,
    leg: hoofedLeg,
    torso: [
      form('skin-', whole('M0 -86 C34 -86 56 -60 56 -26 Q54 8 0 10')),
      form('hair', whole('M0 -112 L9 -95 L20 -102 L21 -86 L32 -88 L24 -66 L0 -56')),
    ],
    head: [
      both(
        form('skin', 'M20 -64 Q40 -84 60 -78 Q60 -54 40 -44Z'),
        flat('muzzle', 'M34 -63 Q43 -73 53 -72 Q51 -59 41 -53Z'),
      ),
      form('skin', whole('M0 -72 C26 -72 42 -58 44 -36 L52 -26 L46 -23 L50 -11 L41 -11 Q30 8 0 8')),
      swell('hair', whole('M0 -80 L17 -76 Q14 -60 0 -50')),
      trim('maw', 'M-20 -6 L20 -6 Q12 7 0 6 Q-12 7 -20 -6Z'),
      both(form('bone', stroke('M20 -4 Q58 2 62 -38', 14, 17, 1))),
      form('muzzle', whole('M0 -32 C14 -32 22 -22 22 -13 C22 -2 10 -1 0 -1')),
      both(flat('maw', oval(8, -15, 3.8, 6))),
    ],
    ...face({ x: 22, y: -43, r: 11, lid: 2, slant: -0.35, pupil: 0.4, arch: 4 }, { r: 9.5 }),
    hat: put([52, -92, 30], trim('#9be4ff', 'M0 -12 Q10 4 0 6 Q-10 4 0 -12Z')),
    burst: shock(),
  },
});
