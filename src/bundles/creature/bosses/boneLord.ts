import {
  both,
  face,
  fang,
  flat,
  form,
  gripped,
  line,
  lit,
  oval,
  put,
  recolored,
  stroke,
  trim,
  twinAt,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { drift } from '#bundles/creature/anatomy/gaits';
import { shoulderPlate, slash } from '#bundles/creature/anatomy/parts';
import { flame, skull } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';

/** A dead king who floats in his robes and reaps with a scythe. */
export default boss('m_crowned-skull', {
  body: brute,
  extent: [116, 204],
  pace: 1.4,
  palette: { skin: '#fff3d9', cloth: '#6a48c8', lining: '#d8365c', eye: '#5cffb0' },
  joints: {
    torso: ['root', 0, -46],
    head: ['torso', 0, -54],
    weapon: ['armL', -30, 40, -14],
    ...twinAt('arm', 'torso', 36, -52, -6),
  },
  motions: { idle: drift(1), run: drift(3) },
  parts: {
    cape: [
      form('cloth-', whole('M0 -10 L40 -10 Q70 30 80 84 L62 72 L56 94 L38 80 L0 84')),
      form('lining', whole('M0 -40 L30 -44 L62 -72 L56 -44 L72 -38 L54 -20 L40 4 L0 4')),
    ],
    torso: [
      form('cloth', whole('M0 -66 L34 -62 Q32 -10 46 28 L32 22 L24 40 L12 28 L0 44')),
      trim('ink', whole('M0 -60 L24 -58 Q22 -24 0 -8')),
      lit('eye', oval(0, -32, 9, 12)),
      both(
        [-44, -34, -24].map((y, i) => trim('skin', stroke(`M3 ${y} Q12 ${y + 2} ${20 - 4 * i} ${y - 5}`, 4))),
      ),
      trim('lining', whole('M0 -6 L11 -6 L13 20 L0 32')),
      form('gold', stroke('M-32 -12 Q0 -2 32 -12', 7)),
      put([0, -5, 0, 0.8], skull),
    ],
    armL: [form('cloth', 'M-6 -8 Q22 -4 38 26 L28 40 L10 50 Q8 22 -8 12Z'), shoulderPlate('steel')],
    armR: [
      put([50, 12, 4, 0.95], recolored({ '#ff7a24': 'eye', '#ffe45c': 'white' }, flame)),
      form('cloth', 'M-6 -8 Q22 0 38 24 L30 38 L16 52 Q8 22 -8 12Z'),
      form('skin', 'M32 26 L36 16 L41 23 L52 23 L62 13 Q68 20 58 31 Q44 40 32 34Z'),
      shoulderPlate('steel'),
    ],
    head: [
      form('skin', whole('M0 -10 L24 -12 L22 8 Q16 17 0 17')),
      trim('ink', whole('M0 -10 L18 -10 L16 6 L0 8')),
      [-11, -4, 4, 11].map((x) => fang(x, 8, 3, -6)),
      form('skin', whole('M0 -70 C26 -70 39 -58 38 -36 L41 -22 L26 -14 L23 -5 L0 -3')),
      [-15, -7.5, 0, 7.5, 15].map((x) => line(`M${x} -11 L${x} -4`, 1.7)),
      flat('ink', whole('M0 -26 L5 -16 L0 -18')),
      line('M-22 -58 L-17 -52 L-21 -45', 1.8),
    ],
    ...face({
      x: 18,
      y: -35,
      r: 11.5,
      ball: 'ink',
      pupil: 0.4,
      lid: 0.5,
      slant: 0.6,
      cheek: 0.8,
      brow: null,
    }),
    hat: [
      form('gold', whole('M0 -108 L9 -76 L20 -98 L25 -72 L42 -92 L37 -54 Q18 -60 0 -54')),
      lit('eye', whole('M0 -78 L5 -69 L0 -60')),
      both(trim('lining', oval(23, -65, 3))),
    ],
    weapon: [
      form('leather', stroke('M0 46 Q4 -30 0 -112', 8)),
      form('steel', 'M6 -116 C-24 -132 -58 -112 -62 -66 C-44 -92 -22 -98 6 -94Z'),
      flat('eye', 'M-61 -69 C-44 -92 -22 -98 0 -95 L0 -100 C-24 -105 -46 -97 -61 -69Z'),
      put([2, -106], skull),
      put([0, 0, 0, 0.75], gripped([])),
    ],
    burst: put([0, 0, 0, 1.6], recolored({ white: 'eye' }, slash)),
  },
});
