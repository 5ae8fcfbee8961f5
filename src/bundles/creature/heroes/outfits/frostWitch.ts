/*
 * Builds an ice-themed hero and exports it as an Outfit. Crown and gown serve both views, while
 * hair, face and collar are drawn separately for front and back. Sixfold shapes, on the staff and
 * in the snowflakes, come from one spoke repeated in steps of 60 degrees. Later entries in a list
 * cover earlier ones, so the order within each part matters.
 */
import {
  both,
  type Drawing,
  flat,
  form,
  line,
  lit,
  oval,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import { blush, lashedFace, roundFace } from '#bundles/creature/heroes/wardrobe';

/**
 * Stands on the origin, so scaling and turning leave its base where it was placed. The white facet
 * lies on one side of the middle line and is deliberately outside whole.
 */
const icicle = [form('magic', whole('M0 -40 L8 -24 L5 0 L0 0')), flat('white', 'M0 -35 L-5 -24 L-1 -6Z')];

/**
 * Spikes grow towards the middle: scales 0.66, 0.88 and 1.2 turn the height of 40 into about 26,
 * 35 and 48, which puts the centre tip at y -114. The band comes last to hide their bases.
 */
const crown = [
  both(put([26, -58, 42, 0.66], icicle), put([14, -65, 19, 0.88], icicle)),
  put([0, -66, 0, 1.2], icicle),
  form('trim', stroke('M-31 -56 Q0 -76 31 -56', 5, 9, 5)),
];

/**
 * The zigzag hem reaches y 18, two units below the robe, so no robe colour shows under it.
 */
const gown = [
  form('robe', whole('M0 -50 L15 -48 L15 -30 Q38 -16 44 8 Q22 16 0 16')),
  form('trim', whole('M0 6 L7 -2 L13 6 L22 -4 L27 3 L39 -7 Q45 0 46 10 Q22 18 0 18')),
];

/**
 * Slot and line width are parameters because the chest uses a trim-coloured flake and the hair
 * clip a thinner white one. Spokes are 10 long before scaling, so the chest flake at scale 0.6 has
 * spokes of 6.
 */
const snowflake = (slot: string, width: number): Drawing =>
  scatter(
    [0, 60, 120, 180, 240, 300].map((angle) => [0, 0, angle]),
    line('M0 0 L0 -10', width, slot),
  );

/**
 * The staff's six shards share the centre 0, -86 and are 25 long, so the lowest reaches y -61 and
 * overlaps the end of the pole at -68. The front lock is three beads shrinking to 0.8, closed by a
 * pointed tip. A literal colour can stand where a slot name is expected, as for the mouth. The
 * front crown gets an extra gem in the eye colour, which the back leaves out.
 */
export default new Outfit('sk_bingnv', 'role04', {
  palette: {
    skin: '#ffe3d6',
    hair: '#d8f0ff',
    robe: '#3f8fe8',
    trim: '#f4fcff',
    magic: '#7fe8ff',
    eye: '#7a55e0',
  },
  backdrop: '#5a55c8',
  shared: {
    arm: [
      form('robe', 'M-6 -7 Q12 -6 26 4 Q26 20 17 34 Q8 16 -8 6Z'),
      form('trim', stroke('M26 4 Q26 20 17 33', 8, 7, 3)),
      form('skin', oval(32, 14, 7)),
    ],
    staff: [
      form('trim', stroke('M0 36 L0 -68', 4, 6, 6)),
      scatter(
        [0, 60, 120, 180, 240, 300].map((angle) => [0, -86, angle]),
        form('magic', whole('M0 -25 L7 -15 L2 -6 L0 0')),
      ),
      lit('white', star(0, -86, 10, 6, 0.6)),
    ],
  },
  front: {
    mane: form('hair-', whole('M0 -24 Q42 -26 46 10 Q46 30 56 48 Q44 52 38 46 Q36 62 24 66 L0 60')),
    torso: [
      gown,
      trim('trim', whole('M0 -28 L15 -33 L16 -28 L0 -20')),
      put([0, -10, 0, 0.6], snowflake('trim', 3)),
    ],
    head: [
      roundFace,
      blush(-14, 25),
      line('M-5 -10 Q1 -5 7 -11', 2.4, '#b03068'),
      form(
        'hair',
        'M-41 -14 C-52 -54 -28 -70 0 -70 C28 -70 52 -54 41 -14 Q34 -26 32 -42 Q12 -40 -8 -54 Q-18 -42 -32 -40 Q-34 -26 -41 -14Z',
      ),
      line('M-2 -61 Q12 -50 28 -49', 2, 'hair-'),
      scatter(
        [
          [35, -8, -8],
          [32, 4, 10, 0.92],
          [28, 15, 16, 0.8],
        ],
        form('hair', oval(0, 0, 9, 8.5)),
      ),
      form('hair', 'M22 21 L30 22 Q32 32 21 38 Q23 30 22 21Z'),
    ],
    ...lashedFace({ x: 17, y: -26, r: 9.5, lid: 0.85, pupil: 0.8, brow: null }),
    hat: [crown, trim('eye', whole('M0 -74 L5 -66 L0 -58'))],
  },
  back: {
    torso: gown,
    mane: [
      form('hair', whole('M0 -20 L38 -10 Q42 20 48 42 Q38 46 32 40 Q30 58 18 62 L15 55 Q10 68 0 74')),
      both(line('M26 20 Q28 34 24 48', 2.2, 'hair-'), line('M10 32 Q12 46 8 58', 2.2, 'hair-')),
    ],
    head: [
      form('hair', whole('M0 -70 C30 -70 48 -54 41 -26 Q28 -8 0 -12')),
      both(line('M30 -44 Q26 -26 10 -19', 2.2, 'hair-'), line('M14 -54 Q14 -36 5 -25', 2.2, 'hair-')),
      put([0, -12], trim('eye', star(0, 0, 13, 6, 0.62)), put([0, 0, 0, 0.8], snowflake('white', 2.2))),
    ],
    hat: crown,
  },
});
