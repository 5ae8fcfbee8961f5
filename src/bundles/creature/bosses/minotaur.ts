import {
  both,
  face,
  fang,
  flat,
  form,
  gripped,
  heavyArm,
  hoofedLeg,
  line,
  oval,
  put,
  recolored,
  scatter,
  stroke,
  swell,
  trim,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { barrel, kilt, shoulderPlate, slash } from '#bundles/creature/anatomy/parts';
import { axe, flame } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';

/** A bull with burning horns. */
export default boss('m_minotaur', {
  body: brute,
  extent: [130, 184],
  palette: {
    skin: '#cf5540',
    hair: '#4a2a4e',
    muzzle: '#ffc39a',
    cloth: '#3e62d4',
    eye: '#ffdf3c',
    leather: '#5c3450',
  },
  parts: {
    tail: [form('skin', stroke('M10 4 Q60 30 78 4', 7)), form('hair', 'M72 10 Q68 -10 90 -18 Q94 6 72 10Z')],
    leg: put([0, -4, 0, 1.3], hoofedLeg),
    arm: [heavyArm('gold'), shoulderPlate('steel')],
    torso: [
      barrel,
      swell('muzzle', whole('M0 -50 L26 -50 Q28 -24 20 -8 L0 -6')),
      both(line('M2 -22 Q10 -19 18 -23', 1.8, 'skin-')),
      kilt,
    ],
    head: [
      both(
        scatter(
          [
            [52, -62, 34, 0.8],
            [63, -80, 6, 1.15],
          ],
          flame,
        ),
      ),
      form('hair', whole('M0 -70 L36 -60 L46 -36 L40 -34 L47 -14 L37 -15 L36 4 L24 2 L16 20 L8 16 L0 27')),
      both(
        form('skin', 'M30 -46 Q48 -54 60 -40 Q46 -26 30 -32Z'),
        flat('pink', 'M38 -42 Q46 -46 53 -40 Q46 -35 38 -37Z'),
        form('bone', stroke('M26 -58 C66 -56 80 -78 60 -110', 21, 20, 12, 1)),
        trim('gold', stroke('M43 -68 L46 -51', 5)),
      ),
      form('skin', whole('M0 -72 C24 -72 36 -60 35 -38 Q33 -10 20 0 L0 2')),
      form(
        'hair',
        'M-22 -64 Q-22 -82 -8 -82 L-6 -92 Q4 -88 6 -82 L17 -86 Q25 -76 22 -63 L12 -64 L8 -55 L0 -61 L-8 -53 L-12 -63Z',
      ),
      form('muzzle', whole('M0 -28 C18 -28 29 -20 29 -7 C29 8 14 12 0 12')),
      trim('maw', 'M-21 -3 Q0 -9 21 -3 Q18 7 0 6 Q-18 7 -21 -3Z'),
      flat('bone', 'M-19 -3 Q0 -8 19 -3 L17 1 Q0 -2 -17 1Z'),
      both(put([18, 3, 12], fang(0, 0, 3.4, -12)), put([11, -18, -25], flat('ink', oval(0, 0, 5, 3.4)))),
      trim('gold', stroke('M-7 -16 C-13 0 13 0 7 -16', 3.6)),
      line('M27 -56 L23 -47', 2, 'muzzle'),
    ],
    ...face({ x: 17, y: -39, r: 9, ball: 'eye', iris: 'skin', lid: 0.4, slant: 0.55, pupil: 0.5 }),
    weapon: gripped(axe),
    burst: put([0, 0, 0, 1.5], recolored({ white: 'gold' }, slash)),
  },
});
