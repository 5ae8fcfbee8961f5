import {
  both,
  face,
  flat,
  form,
  hoofedLeg,
  line,
  oval,
  put,
  stroke,
  trim,
  twinAt,
  whole,
} from '#bundles/art/pen';
import { beast } from '#bundles/creature/anatomy/bodies';
import { shock, shoulderPlate } from '#bundles/creature/anatomy/parts';
import { crown } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';
import boar from '#bundles/creature/monsters/boar';

/** A crowned boar with an iron brow plate and gold on its tusks. */
export default boss('m_boar-tusks', {
  body: beast,
  size: 2.1,
  extent: [120, 140],
  pace: 0.55,
  palette: { skin: '#8a82b8', hair: '#e8483c', leather: '#4a3a64', muzzle: '#ffa39b', eye: '#ff4030' },
  joints: { ...twinAt('leg', 'root', 29, -29), ...twinAt('hind', 'root', 46, -40) },
  parts: {
    hind: hoofedLeg,
    leg: put([0, -4, 0, 1.15], hoofedLeg, trim('gold', stroke('M-9 13 Q1 16 11 13', 4))),
    torso: [
      form('hair', whole('M0 -118 L12 -102 L28 -112 L30 -94 L50 -100 L46 -80 L66 -80 L56 -60 L0 -40')),
      form('skin-', whole('M0 -86 C38 -86 62 -60 62 -26 Q58 8 0 10')),
      both(put([42, -44, 14, 0.85], shoulderPlate('steel'))),
    ],
    head: [
      boar.kind.parts.head!,
      both(
        form('bone', stroke('M22 -2 C62 10 82 -14 72 -56', 19, 24, 14, 1)),
        trim('gold', stroke('M52 -11 L60 4', 6)),
        form('bone', stroke('M24 -8 Q36 -12 36 -28', 8, 8, 1)),
      ),
      form('steel', whole('M0 -76 Q22 -76 34 -64 L30 -56 L9 -46 L0 -35')),
      both(flat('steel-', oval(22, -62, 2))),
      trim('gold', stroke('M-7 -8 C-14 12 14 12 7 -8', 3.6)),
      line('M33 -34 L27 -25', 1.8, 'muzzle'),
    ],
    ...face({ x: 22, y: -41, r: 9.5, ball: 'gold', lid: 0.45, slant: 0.55, pupil: 0.5 }),
    hat: put([0, -70, 0, 1.2], crown),
    burst: put([0, 0, 0, 1.2], shock()),
  },
});
