/** The shop's two great chests, shut and open. The origin is the middle of the seam under the lid. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  lit,
  oval,
  put,
  scatter,
  star,
  trim,
  whole,
} from '#bundles/art/pen';
import { diamond, gems } from '#bundles/icons/gems';
import { coin } from '#bundles/icons/money';
import { glint } from '#bundles/icons/signs';

/**
 * Wood and metal are base colours, given as a hex value or a name. The drawings append + or -
 * signs to them to ask for other shades, so a value must still work with such a suffix.
 */
export interface ChestDesign {
  wood: string;
  metal: string;
  /** A jewel on the lock also brings a crown and wings. */
  jewel?: string;
}

/**
 * Without a jewel, the drawings take their plain branches: no crown or wings, two scratches in
 * place of the stars, and a keyhole lock.
 */
export const COMMON_CHEST: ChestDesign = { wood: '#c9783a', metal: 'steel' };
export const RADIANT_CHEST: ChestDesign = { wood: '#8a46e6', metal: 'gold', jewel: 'sky' };

/** The area of a chest's pictures. */
export const CHEST_FRAME = { left: -180, top: -190, width: 360, height: 300 };

const rivets = (metal: string, ...spots: [number, number][]): Drawing =>
  scatter(spots, flat(`${metal}--`, oval(0, 0, 4.4)), flat(`${metal}++`, oval(-1, -1.4, 2)));

/**
 * The feathers run from i = 2 down to 0, so the largest, at scale 1.22, is painted last and lies
 * over the ones at 1.02 and 0.82.
 */
const wings: Drawing = both(
  [2, 1, 0].map((i) =>
    put([98, i * 17 + 4, i * 22 - 16, 1.22 - i * 0.2], form('white', 'M0 -14 Q34 -16 60 -48 Q62 10 0 16Z')),
  ),
);

/**
 * The foot is at y = 6 and the top knob reaches -65. The open chest shrinks the crown to 0.8,
 * which puts the knob at -134 - 52 = -186, just inside the frame's top of -190; at full size it
 * would be cut off.
 */
const crown = (metal: string): Drawing => [
  form(metal, whole('M0 -56 L16 -26 L40 -42 L34 6 L0 6')),
  trim('rose', whole('M0 -28 L8 -16 L0 -4')),
  both(form(metal, oval(40, -44, 6))),
  form(metal, oval(0, -58, 7)),
];

/**
 * Everything below the seam, shared by the shut and the open chest. The last metal bar spans y -7
 * to 13 and covers the upper edge of the wood.
 */
const trunk = ({ wood, metal, jewel }: ChestDesign): Drawing => [
  both(form(`${metal}-`, box(88, 88, 44, 22, 9))),
  form(wood, whole('M0 0 L110 0 L102 84 L0 84')),
  flat(`${wood}-`, box(0, 15, 210, 14)),
  line('M-100 36 L100 36', 3, `${wood}--`),
  line('M-98 60 L98 60', 3, `${wood}--`),
  jewel
    ? both(trim(metal, star(54, 47, 15, 4, 0.42)))
    : [line('M-68 47 L-46 49', 2, `${wood}-`), line('M42 26 L66 25', 2, `${wood}+`)],
  form(metal, box(0, 82, 212, 16, 6)),
  both(form(metal, 'M80 0 L114 0 L108 91 L76 91Z'), rivets(metal, [96, 26], [94, 50], [93, 75])),
  form(metal, box(0, 3, 238, 20, 8)),
  gloss('M-106 -1 L-60 -1', 4),
];

/**
 * The plain lock is gold whatever the design's metal is.
 */
const lock = ({ metal, jewel }: ChestDesign): Drawing =>
  jewel
    ? [
        form(metal, whole('M0 -40 Q14 -28 36 -30 Q44 24 0 56')),
        put([0, 4, 0, 0.5], diamond(jewel)),
        glint(16, -12, 11),
      ]
    : [
        form('gold', whole('M0 -26 L22 -26 Q31 -26 31 -17 L31 20 Q26 42 0 52')),
        flat('ink', oval(0, 3, 10)),
        flat('ink', 'M-4 6 L4 6 L8 31 L-8 31Z'),
        gloss('M-21 -16 L-21 12', 4),
      ];

/**
 * Later entries cover earlier ones: wings and crown go behind the lid, and the lock comes last
 * because it spans the seam.
 */
export const shutChest = (design: ChestDesign): Drawing => {
  const { wood, metal, jewel } = design;
  return [
    jewel ? [wings, put([0, -92], crown(metal))] : [],
    form(wood, whole('M0 -92 L62 -92 Q112 -88 112 -4 L0 -4')),
    line('M-92 -64 L92 -64', 3, `${wood}--`),
    line('M-104 -38 L104 -38', 3, `${wood}--`),
    gloss('M-44 -79 L14 -79', 7),
    both(
      form(metal, 'M48 -97 L72 -97 Q118 -86 116 -4 L82 -4 Q84 -72 48 -97Z'),
      rivets(metal, [80, -78], [95, -54], [99, -30]),
    ),
    form(metal, box(0, -13, 238, 16, 7)),
    trunk(design),
    lock(design),
  ];
};

/**
 * Its base lies on y = 0, where the trunk's rim hides it. The gem index wraps, so the list of gems
 * may be shorter than the list of spots.
 */
const hoard: Drawing = [
  lit('#fff3b0', whole('M0 -52 Q70 -50 100 0 L0 0')),
  scatter(
    [
      [-78, -12, -20, 0.36],
      [80, -10, 15, 0.36],
      [-24, -44, 10, 0.34],
      [46, -36, -10, 0.34],
    ],
    coin,
  ),
  [
    [-54, -24],
    [62, -16],
    [10, -42],
    [-16, -14],
    [26, -12],
  ].map(([x, y], i) => put([x, y, 24 * i - 40, 0.5], gems[(i + 1) % gems.length])),
];

/**
 * The hoard is painted after the lid's lining and before the trunk, so it seems to lie inside.
 */
export const openedChest = (design: ChestDesign): Drawing => {
  const { wood, metal, jewel } = design;
  return [
    jewel ? [wings, put([0, -134, 0, 0.8], crown(metal))] : [],
    form(metal, whole('M0 -138 L92 -138 Q126 -136 124 -104 L106 0 L0 0')),
    trim(`${wood}-`, whole('M0 -119 L84 -119 Q103 -118 101 -98 L86 0 L0 0')),
    line('M-94 -88 L94 -88', 3, `${wood}--`),
    flat('#fff3b0', whole('M0 -96 Q84 -92 88 0 L0 0'), 0.4),
    both(rivets(metal, [106, -120], [56, -129])),
    hoard,
    trunk(design),
    put([0, 24, 0, 0.8], lock(design)),
    glint(-66, -74, 20),
    glint(72, -92, 13),
  ];
};
