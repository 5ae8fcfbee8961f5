import {
  both,
  box,
  face,
  fang,
  flat,
  form,
  gripped,
  heavyArm,
  heavyLeg,
  oval,
  put,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { barrel, kilt, shoulderPlate, slash } from '#bundles/creature/anatomy/parts';
import { skull } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';

/** A shouting warlord with two banners. */
export default boss('m_troll', {
  body: brute,
  extent: [134, 190],
  palette: { skin: '#5cb078', cloth: '#d93a4a', hair: '#4a3a64', iron: '#6f7ca8', eye: '#d93a4a' },
  joints: { head: ['torso', 0, -60], shield: ['armR', 18, 46, 6] },
  parts: {
    cape: both(
      put(
        [36, 0, 14],
        form('cloth', 'M0 -104 L38 -104 L38 -48 L28 -58 L19 -44 L10 -58 L0 -50Z'),
        flat('bone', star(20, -82, 12, 4, 0.45)),
        form('wood', stroke('M0 0 L0 -110', 6)),
        form('wood', stroke('M-4 -104 L42 -104', 5)),
        fang(0, -110, 4.5, -16),
      ),
    ),
    leg: [heavyLeg('skin', 'iron'), fang(4, 22, 4, -12)],
    arm: [heavyArm('iron'), put([2, -2, 0, 1.15], shoulderPlate('iron'))],
    torso: [barrel, both(trim('leather', stroke('M-38 -66 L26 -14', 8))), kilt, put([0, -7], skull)],
    head: [
      form('hair', 'M-8 -70 C-18 -100 8 -112 30 -98 Q18 -98 16 -92 Q28 -90 28 -80 Q14 -88 8 -70Z'),
      form('gold', box(0, -75, 19, 9, 2)),
      both(form('skin', 'M34 -46 L60 -56 Q56 -28 36 -24Z'), trim('gold', oval(46, -26, 3.5, 5))),
      form('skin', whole('M0 -72 C24 -72 36 -62 37 -36 C50 -10 42 26 0 26')),
      both(
        flat('cloth', 'M10 -68 L20 -66 L17 -50 L12 -48Z'),
        flat('cloth', 'M28 -30 L38 -32 L41 -22 L32 -22Z'),
      ),
      trim('maw', whole('M0 -22 Q22 -25 28 -14 Q32 16 0 17')),
      flat('pink', whole('M0 5 Q14 0 18 11 Q10 17 0 17')),
      trim('bone', 'M-18 -21 L18 -21 L16 -15 L-16 -15Z'),
      both(form('bone', stroke('M22 12 Q36 4 33 -20', 13, 12, 1)), fang(9, 17, 3.6, -8)),
      both(flat('ink', oval(4.5, -29, 2.6, 1.8))),
    ],
    ...face({ x: 18, y: -41, r: 10, ball: 'bone', lid: 0.5, slant: 0.6, cheek: 0.6, pupil: 0.42 }),
    weapon: gripped([
      form('wood', stroke('M0 30 L0 -70', 10)),
      fang(0, -98, 7, -18),
      form('iron', box(0, -78, 54, 38, 4)),
      both(form('steel', box(27, -78, 13, 46, 3))),
      trim('gold', star(0, -78, 12, 4, 0.5)),
    ]),
    shield: [
      form('steel', star(0, 0, 46, 10, 0.7)),
      form('iron', oval(0, 0, 35)),
      form('cloth', oval(0, 0, 27)),
      put([0, 0, 0, 1.25], skull),
    ],
    burst: put([0, 0, 0, 1.5], slash),
  },
});
