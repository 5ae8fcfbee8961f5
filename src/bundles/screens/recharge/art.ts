/*
 * Draws the art of the recharge offers: velvet panels, prize showpieces, a tray and a seal. Small
 * drawings are composed into larger ones when the module loads, while the pictures are made from
 * them later, by the functions in the exported table. The keys of the velvets and showpieces serve
 * both as types for callers and as picture names, so a new entry in either table is registered
 * without further code.
 */
import { star } from '#bundles/art/outlines';
import { fittedPicture } from '#bundles/art/paint';
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  oval,
  put,
  scatter,
  trim,
  whole,
} from '#bundles/art/pen';
import { chest, openChest, present } from '#bundles/icons/chests';
import { alarmClock, partyPopper } from '#bundles/icons/city';
import { flame, snowflake } from '#bundles/icons/elements';
import { gear } from '#bundles/icons/gear';
import { diamond, gemHeap, gems } from '#bundles/icons/gems';
import { runeMark, scroll, tablet } from '#bundles/icons/goods';
import { palette } from '#bundles/icons/icon';
import { coin, coinMound, diamondMound, giftCard, moonCard, stamina } from '#bundles/icons/money';
import { glint, plumpStar } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

/** The velvet of each kind of offer. */
const velvets = {
  violet: ['#8a55e6', '#5a31b0', '#35207a'],
  blue: ['#3f9cf5', '#2b62cf', '#203a8f'],
  red: ['#f0585a', '#bd2c52', '#701c4c'],
  teal: ['#2cc0a8', '#1b8590', '#1a4a6e'],
} satisfies Record<string, Colors>;

/**
 * Taken from the table's keys, so a velvet can't be named without having colours.
 */
export type Velvet = keyof typeof velvets;

/**
 * The width of gold left showing around the velvet.
 */
const RIM = 12;

/**
 * The velvet lies over the gold plate, inset by the rim on all four sides. Its corner radius of 30
 * is close to 40 - 12 = 28, so the rim looks nearly even around the corners.
 */
const velvetPanel = (fill: Colors): Picture =>
  plate(
    48,
    { fill: tones.gold, radius: 40, outline: 5, shine: 0.6, drop: 8 },
    { fill, radius: 30, inset: [RIM, RIM, RIM, RIM], outline: 4, shine: 0.25 },
  );

/**
 * Shared by the flanked showpieces and drawn last there, so the glints lie over the prizes.
 */
const twinkles = [glint(-84, -38, 9), glint(76, -50, 12), glint(-52, -62, 6), glint(100, -12, 6)];

/** Two presents flank the main prize of a showcase. */
const flanked = (left: Drawing, right: Drawing, ...prize: Drawing[]): Drawing => [
  put([-74, 26, -10, 0.62], left),
  put([74, 26, 9, 0.62], right),
  prize,
  scatter(
    [
      [-112, 48, -20, 0.24],
      [-44, 56, 10, 0.22],
      [112, 50, 15, 0.22],
    ],
    coin,
  ),
  put([44, 56, 14, 0.26], diamond()),
  twinkles,
];

/**
 * The gold outline gives the right half, from the middle line and back to it, and whole completes
 * it. The three balls sit just beyond its points at 0, 36 and -36, so they must move with them.
 */
const crown: Drawing = [
  form('gold', whole('M0 -30 L15 -4 L36 -20 L30 22 L0 22')),
  form('gold', box(0, 24, 66, 13, 5)),
  scatter(
    [
      [0, -32],
      [-37, -22],
      [37, -22],
    ],
    form('yellow', oval(0, 0, 6.5)),
  ),
  trim('red', 'M0 -2 L8 8 L0 18 L-8 8Z'),
];

/**
 * One wing is described, to the right of the middle, and both supplies its mirror image.
 */
const wings = both(
  form('white', 'M24 14 Q62 26 68 -2 Q56 2 50 0 Q74 -8 78 -34 Q62 -24 52 -24 Q66 -38 64 -54 Q36 -38 24 -16Z'),
);

/**
 * The wings come first so that the card covers their roots. The crown follows the violet star,
 * scaled to 0.58 to fit inside it.
 */
const crownCard: Drawing = put(
  [0, 0, 6],
  wings,
  form('gold', box(0, 0, 76, 100, 11)),
  trim('night', box(0, 0, 58, 82, 6)),
  flat('violet', star(0, 0, 29, 12, 0.7)),
  put([0, 0, 0, 0.58], crown),
  gloss('M-31 -20 L-31 -40', 3),
);

/**
 * Later drawings in a list cover earlier ones. In a flanked entry the first two are the side
 * presents and the rest form the main prize. Checking with satisfies keeps the exact keys, which
 * Showpiece needs.
 */
const showpieces = {
  privilegeCard: [
    crownCard,
    put([-38, 44, -12, 0.42], stamina),
    put([36, 48, 12, 0.42], diamond()),
    glint(8, -64, 10),
  ],
  valueCard: [
    put([14, -4, 22, 0.92], form('sky', box(0, 0, 76, 100, 11))),
    put([-4, -2], moonCard),
    put([0, 52, 0, 0.9], diamondMound),
    glint(-54, -40, 10),
    glint(62, 14, 7),
  ],
  vouchers: [giftCard, glint(-52, -32, 9), glint(54, 30, 7)],
  firstStaff: flanked(
    present('violet'),
    present('sky', 'red'),
    put([0, 34, 0, 0.9], coinMound),
    put([0, -8, -20, 1.25], gear(4, 2)!),
  ),
  firstGems: flanked(
    gemHeap('#ae5cf8'),
    gemHeap('orange'),
    put([0, 6, 0, 1], openChest('violet', 'gold', diamondMound)),
    put([-66, -24, -16, 0.36], gems[0]),
    put([68, -22, 16, 0.36], gems[3]),
  ),
  firstGlyphs: flanked(
    tablet('red', put([0, 0, 0, 0.5], flame)),
    tablet('blue', put([0, 0, 0, 0.5], snowflake)),
    put([0, 8, 0, 1.05], tablet('violet', runeMark('yellow'))),
    put([0, -54, -8, 0.7], crown),
  ),
  levelGift: flanked(
    scroll('wood'),
    partyPopper,
    put([0, 2, 0, 1.08], present('red')),
    put([-62, -30, -14, 0.3], plumpStar()),
  ),
  pack: flanked(chest('blue', 'gold'), alarmClock, put([0, 2, -4, 1.08], present('sky', 'gold'))),
} satisfies Record<string, Drawing>;

export type Showpiece = keyof typeof showpieces;

/**
 * The name decides the format: a new showpiece whose key ends in 'Card' becomes an emblem with no
 * other change.
 */
const isEmblem = (name: string) => name.endsWith('Card') || name === 'vouchers';

/**
 * Also the default size of the sprites that show these pictures, so both keep the same
 * proportions.
 */
export const SHOWPIECE = { w: 760, h: 440 } as const;
export const EMBLEM = { w: 320, h: 300 } as const;

function showpiece(name: string, drawing: Drawing): Picture {
  // For example, 'valueCard' is drawn at 320 by 300 and 'pack' at 760 by 440.
  const { w, h } = isEmblem(name) ? EMBLEM : SHOWPIECE;
  return fittedPicture(drawing, w, h, { palette, weight: 0.62 });
}

/**
 * Velvets, showpieces, the tray and the seal share the 'Recharge/' names. A key used twice would
 * silently keep just the later picture, so keys must differ across the tables.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(velvets).map(([name, fill]) => [`Recharge/${name}`, () => velvetPanel(fill)]),
  ),
  ...Object.fromEntries(
    Object.entries(showpieces).map(([name, drawing]) => [`Recharge/${name}`, () => showpiece(name, drawing)]),
  ),
  'Recharge/tray': () => plate(30, { fill: ['#140c30a0', '#140c3070'], radius: 26 }),
  'Recharge/seal': () =>
    fittedPicture(form('red', star(0, 0, 54, 14, 0.82)), 190, 190, { palette, weight: 0.8 }),
};
