/** The looks of the city wall: the whole wall for its page, a tower for the item and a shield for the skill. */
import { coatsOf, fitted, framed, transformed } from '#bundles/art/paint';
import {
  arch,
  bend,
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  lit,
  type Outline,
  oval,
  type Palette,
  type Point,
  puff,
  put,
  scatter,
  star,
  stroke,
  swell,
  trim,
  whole,
  within,
} from '#bundles/art/pen';
import { shield } from '#bundles/icons/arms';
import { arcaneStar, bolt, flame, snowflake, whirl } from '#bundles/icons/elements';
import { palette as iconPalette } from '#bundles/icons/icon';
import { dice, times } from '#bundles/scenes/backdrop';
import type { Picture } from '#engine/Picture';

/** The wall's origin is the middle of its foot. */
export const WALL = { w: 1080, h: 640 };
/**
 * The ledge of a tower is 22 wider than its masonry, so it ends at 436 + 206 / 2 = 539, just
 * within the wall's half width of 540. A wider tower has to move inwards.
 */
export const TOWER_X = 436;

/**
 * With the crown 12 above the masonry and up to 220 high, a tower needs 405 + 12 + 220 = 637 of
 * the wall's 640.
 */
const TOWER = { w: 184, h: 405 };
const CURTAIN_HEIGHT = 270;
const GATEHOUSE = { w: 200, h: 405 };
/**
 * The height of one row of bricks. Keep block heights at multiples of it, as 270 is 6 rows and 405
 * is 9, because `masonry` rounds the number of rows and would otherwise leave a bare strip or
 * overrun the top.
 */
const COURSE = 45;

export interface Look {
  /**
   * Laid over the icon palette, so a look can also replace other slots. The six named ones are
   * required because the shared masonry, ledges and crest, or the crowns, paint with them.
   */
  palette: Palette & Record<'stone' | 'mortar' | 'cap' | 'roof' | 'cloth' | 'light', string>;
  /** Stands on a tower; about 190 wide and up to 220 high. */
  crown(): Drawing;
  /** Stands on (0, 0); about 50 across. */
  merlon(): Drawing;
  /** Decorates a ledge of this width. */
  ledge?(width: number): Drawing;
  /**
   * Centred on (0, 0) and about 100 across, since the crest shrinks it to 0.56.
   */
  emblem(): Drawing;
}

/**
 * The block reaches 4 below its standing line, so the ledge painted after it hides the joint.
 */
const blockMerlon = (): Drawing => [
  form('stone', box(0, -20, 48, 48, 7)),
  swell('cap', box(0, -36, 48, 16, 7)),
];

/** Repeats a drawing along a ledge. */
const along = (width: number, pitch: number, make: (index: number) => Drawing): Drawing => {
  // Whatever doesn't fill a whole pitch is split between both ends. A width of 260 with a pitch of
  // 68 gives three pieces at -68, 0 and 68; a width below one pitch gives none.
  const count = Math.floor(width / pitch);
  return times(count, (i) => put([(i - (count - 1) / 2) * pitch, 0], make(i)));
};

const crystal = (slot: string): Drawing => [
  form(slot, 'M-24 0 L-30 -70 L0 -112 L30 -70 L24 0Z'),
  flat(`${slot}+`, 'M-30 -70 L0 -112 L-4 -62 L-8 0 L-24 0Z', 0.7),
  gloss('M-17 -66 L-8 -84', 4),
];

/**
 * Each bar runs through the centre and forms two opposite teeth, so four angles make eight. The
 * hub covers the crossing and leaves 13 of every tooth visible.
 */
export const cog = (slot: string): Drawing => [
  [0, 45, 90, 135].map((angle) => put([0, 0, angle], form(slot, box(0, 0, 100, 22, 5)))),
  swell(slot, oval(0, 0, 37)),
  trim('slate', oval(0, 0, 15)),
];

const stone: Look = {
  palette: {
    stone: '#b3acd2',
    mortar: '#77709e',
    cap: '#e4def4',
    roof: '#3e62d8',
    cloth: '#3e62d8',
    light: '#ffd86a',
  },
  // The bands narrow with the roof: at y -40 a band reaches about 75 to each side, at -84 about
  // 44.
  crown: () => [
    form('roof', whole('M0 -196 Q26 -70 108 -6 Q60 12 0 12')),
    [-40, -84].map((y) => line(`M${-104 - y * 0.72} ${y} Q0 ${y + 22} ${104 + y * 0.72} ${y}`, 3, 'roof-')),
    form('gold', oval(0, -198, 12)),
  ],
  merlon: blockMerlon,
  emblem: () => form('gold', star(0, 0, 50, 4, 0.42)),
};

const arcane: Look = {
  palette: {
    stone: '#8f74d6',
    mortar: '#54409a',
    cap: '#d9c6ff',
    roof: '#6a3fc4',
    cloth: '#4a2c94',
    light: '#ff9bff',
  },
  crown: () => [
    form('roof', whole('M0 -30 L56 -30 L90 6 L0 6')),
    both(form('gold', stroke('M56 -20 Q112 -70 62 -142', 24, 22, 4))),
    lit('light', 'M0 -208 L40 -132 L0 -54 L-40 -132Z'),
    form('magenta', 'M0 -208 L40 -132 L0 -54 L-40 -132Z'),
    flat('white', 'M0 -208 L-8 -130 L-40 -132Z', 0.6),
  ],
  merlon: () => [form('stone', whole('M0 -58 L24 -32 L24 4 L0 4')), lit('light', star(0, -24, 12, 4, 0.4))],
  ledge: (width) =>
    along(width - 10, 34, (i) => lit('light', i % 2 ? oval(0, 0, 3.5) : star(0, 0, 9, 4, 0.45))),
  emblem: () => arcaneStar,
};

const iron: Look = {
  palette: {
    stone: '#8e9cbc',
    mortar: '#454d70',
    cap: '#d09250',
    roof: '#a9b8d6',
    cloth: '#c8384a',
    light: '#ffb04a',
  },
  // The horns and the spike come before the helmet, which hides their roots.
  crown: () => [
    form('gold', 'M-15 -104 L0 -186 L15 -104Z'),
    both(form('bone', stroke('M60 -50 Q112 -70 92 -150', 36, 26, 3))),
    form('roof', whole('M0 -116 Q84 -112 88 0 L0 0')),
    trim('cap', box(0, -58, 22, 114, 6)),
    [-92, -62, -32].map((y) => trim('gold', oval(0, y, 4.5))),
    both(flat('ink', box(46, -44, 44, 14, 7))),
    gloss('M-64 -66 Q-54 -92 -30 -100'),
  ],
  merlon: () => [
    form('steel', 'M-13 -30 L0 -68 L13 -30Z'),
    form('stone', box(0, -16, 50, 40, 4)),
    trim('cap', oval(0, -18, 6)),
  ],
  ledge: (width) => along(width, 30, () => trim('gold', oval(0, 0, 4.5))),
  emblem: () => cog('steel'),
};

const ice: Look = {
  palette: {
    stone: '#8fd8f7',
    mortar: '#4a9ad8',
    cap: '#ffffff',
    roof: '#a8ecff',
    cloth: '#2f6fd0',
    light: '#e0fbff',
  },
  crown: () => [
    scatter(
      [
        [-54, 0, -22, 1.05],
        [54, 0, 20, 1.2],
        [0, 0, 0, 1.85],
        [-26, 8, -9, 0.7],
      ],
      crystal('roof'),
    ),
    form('cap', puff(0, -2, 96, 24, 9, 0.25)),
  ],
  merlon: () => put([0, 4, 0, 0.66], crystal('roof')),
  // The lengths repeat by index instead of being random, so the row looks uneven but comes out the
  // same each time.
  ledge: (width) => along(width, 26, (i) => trim('light', `M-10 12 L0 ${[44, 30, 54, 34][i % 4]} L10 12Z`)),
  emblem: () => snowflake,
};

const thunder: Look = {
  palette: {
    stone: '#5863a8',
    mortar: '#2d3068',
    cap: '#f0b64a',
    roof: '#e0904c',
    cloth: '#2c2a66',
    light: '#fff06a',
  },
  crown: () => [
    form('slate', 'M-34 0 L-14 -140 L14 -140 L34 0Z'),
    [76, 58, 42].map((half, i) => form('roof', box(0, -30 - i * 38, 2 * half, 22, 11))),
    lit('sky', oval(0, -166, 38)),
    form('sky', oval(0, -166, 36)),
    flat('white', oval(0, -166, 17)),
    both(lit('light', 'M42 -176 L70 -196 L66 -176 L98 -182 L58 -150 L62 -170Z')),
  ],
  merlon: () => [
    form('stone', box(0, -16, 48, 40, 6)),
    form('roof', box(0, -42, 10, 20)),
    form('light', oval(0, -56, 10)),
  ],
  ledge: (width) => along(width - 10, 28, () => flat('cloth', 'M-12 10 L-2 -10 L12 -10 L2 10Z')),
  emblem: () => bolt(),
};

const blazing: Look = {
  palette: {
    stone: '#5c4560',
    mortar: '#ff7a24',
    cap: '#9a4a52',
    roof: '#42334e',
    cloth: '#7a1f36',
    light: '#ffc23a',
  },
  crown: () => [
    put([0, -128, 0, 1.6], flame),
    both(form('roof', stroke('M60 -40 Q104 -66 92 -124', 30, 22, 3))),
    form('roof', whole('M0 -72 L80 -72 Q76 -26 40 -18 L56 6 L0 6')),
    form('gold', box(0, -70, 172, 18, 9)),
  ],
  merlon: () => [
    form('stone', 'M-26 4 L-22 -34 L-8 -28 L4 -64 L24 -26 L26 4Z'),
    lit('mortar', 'M3 -40 L9 -18 L2 0 L-2 -18Z'),
  ],
  ledge: (width) =>
    along(width, 46, (i) => lit('light', stroke(`M0 -4 L0 ${[30, 16, 40][i % 3]}`, 14, 5, 11))),
  emblem: () => flame,
};

/**
 * Only the width follows `half`; the height stays at 82. Smaller roofs, such as the one on a
 * merlon, therefore need a scale as well.
 */
const eaves = (half: number): Drawing =>
  form('roof', whole(`M0 -76 Q${half * 0.4} -18 ${half} -34 Q${half * 0.9} 6 0 6`));

const storm: Look = {
  palette: {
    stone: '#d6efe0',
    mortar: '#7ab8a8',
    cap: '#f2cf6a',
    roof: '#22ad98',
    cloth: '#157a78',
    light: '#b8ffe0',
  },
  crown: () => [
    form('stone', box(0, -70, 76, 70)),
    eaves(112),
    put([0, -84], eaves(84)),
    form('gold', stroke('M0 -150 L0 -204', 16, 3)),
    form('gold', oval(0, -164, 14)),
  ],
  merlon: () => [form('stone', box(0, -16, 42, 40, 4)), put([0, -32, 0, 0.34], eaves(92))],
  // One cloud near each end of the ledge, the right one 8 lower than the left. On a tower they are
  // centred at -58 and 58.
  ledge: (width) =>
    [-1, 1].map((side) => trim('white', puff(side * (width / 2 - 34), 12 + side * 4, 42, 20, 7, 0.3))),
  emblem: () => whirl('#7fe8b0'),
};

export const looks: Readonly<Record<string, Look>> = {
  wallskin0: stone,
  wallskin1: arcane,
  wallskin2: iron,
  wallskin3: ice,
  wallskin4: thunder,
  wallskin5: blazing,
  wallskin6: storm,
};

/** A box with cut corners. It has far fewer points than a rounded one, and a wall has hundreds. */
const bevelled =
  (w: number, h: number): Outline =>
  () => {
    const [x, y, cut] = [w / 2, h / 2, h / 9];
    const right: Point[] = [
      [x - cut, -y],
      [x, cut - y],
      [x, y - cut],
      [x - cut, y],
    ];
    // Negating both coordinates turns the right side by 180 degrees, so the left side continues
    // from bottom to top and the eight points form one closed ring. Mirroring x alone would make
    // the outline cross itself.
    return [...right, ...right.map(([px, py]): Point => [-px, -py])];
  };

/** A block of masonry that stands on (0, 0). */
function masonry(width: number, height: number): Drawing {
  const outline = box(0, -height / 2, width, height);
  const roll = dice(width);
  const brick = (x: number, y: number): Drawing => {
    // Points beyond the sides are moved onto the edge, which trims the bricks at both ends without
    // a clip. Only x is limited.
    const inside = (w: number, h: number, dy = 0) =>
      bend(bevelled(w, h), ([px, py]) => [Math.max(-width / 2, Math.min(width / 2, x + px)), y + dy + py]);
    // Below 0.15 the brick is darkened, from there up to 0.3 it is lightened, and otherwise it
    // stays plain.
    const tone = roll(0, 1);
    return [
      flat('stone', inside(70, COURSE - 5)),
      tone < 0.3 ? flat(tone < 0.15 ? 'ink' : 'white', inside(70, COURSE - 5), 0.13) : [],
      flat('white', inside(58, 5, 9 - COURSE / 2), 0.2),
    ];
  };
  // Row 0 is the bottom one, as y is negative upwards.
  const rows = times(Math.round(height / COURSE), (row) => {
    // Odd rows start 18 further left here and shift by another 19 below, 37 in all, which is about
    // half the pitch of 75 and staggers the joints. On a width of 184 the bricks are centred at
    // -62, 13 and 88 in even rows, and at -99, -24 and 51 in odd ones.
    const first = -width / 2 + (row % 2 ? 12 : 30);
    const columns = times(Math.ceil((width / 2 - first + 20) / 75), (i) => first + i * 75 - (row % 2) * 19);
    return columns.map((x) => brick(x, -(row + 0.5) * COURSE));
  });
  // The mortar shows through the gaps of 5 between bricks. The two shadows, along the right side
  // and under the ledge, come last to darken both.
  return [
    form('mortar', outline),
    rows,
    flat('ink', box(width / 2 - 11, -height / 2, 22, height), 0.2),
    flat('ink', box(0, 24 - height, width, 48), 0.2),
  ];
}

/** Masonry under a ledge, with whatever stands on top. */
const block = (look: Look, width: number, height: number, top: Drawing): Drawing => [
  masonry(width, height),
  put([0, -height - 12], top),
  put([0, -height], form('cap', box(0, 0, width + 22, 28, 8)), look.ledge?.(width) ?? []),
];

const battlements = (look: Look, width: number) => along(width + 30, 68, () => look.merlon());

const lancet: Drawing = [trim('cap', arch(23, 70)), trim('ink', arch(15, 62)), lit('light', arch(9, 52))];

const plinth = (width: number) => form('stone-', box(0, -17, width + 18, 38, 7));

const tower = (look: Look, height: number): Drawing => [
  block(look, TOWER.w, height, look.crown()),
  plinth(TOWER.w),
];

/**
 * The outer plank seams are taller than the door at their place, so they are cut to its arch. The
 * middle one matches the full height of 194 and needs no cut.
 */
const gate: Drawing = [
  form('cap', arch(84, 212)),
  trim('leather', arch(66, 194)),
  [-44, -22, 22, 44].map((x) => flat('ink', within(box(x, -100, 3, 200), arch(66, 194)), 0.45)),
  flat('ink', box(0, -97, 5, 194)),
  [-128, -44].map((y) => [
    trim('iron', box(0, y, 130, 15)),
    put(
      [0, y],
      along(130, 26, () => flat('ink', oval(0, 0, 2.5))),
    ),
  ]),
  both(trim('gold', oval(17, -86, 8))),
];

const crest = (look: Look): Drawing => shield('cloth', put([0, 0, 0, 0.56], look.emblem()));

/**
 * The look's palette is spread last, so its colours win over the icon defaults.
 */
const coatsIn = (look: Look, parts: readonly Drawing[], weight: number) =>
  parts.flatMap((part) => coatsOf(part, { ...iconPalette, ...look.palette }, weight));

function wallOf(look: Look): Picture {
  const coats = (part: Drawing) => coatsIn(look, [part], 1.2);
  // Paints the part once and shifts copies to both sides. They are moved, not mirrored, so the
  // shadow stays on the right of each.
  const pair = (x: number, part: Drawing) => {
    const painted = coats(part);
    return [-x, x].flatMap((at) => transformed(painted, [1, 0, 0, 1, at, 0]));
  };
  // The curtains go first because their ends lie behind their neighbours: one spans x from 86 to
  // 386, while the gatehouse reaches 100 and the tower begins at 344. Its battlements are laid out
  // for 230 instead of 300, which keeps the merlons in the visible stretch.
  const parts = [
    ...pair(236, [block(look, 300, CURTAIN_HEIGHT, battlements(look, 230)), plinth(300)]),
    ...coats([block(look, GATEHOUSE.w, GATEHOUSE.h, battlements(look, GATEHOUSE.w)), gate]),
    ...coats(put([0, -304, 0, 1.3], crest(look))),
    ...pair(TOWER_X, [tower(look, TOWER.h), put([0, -290], lancet)]),
  ];
  return framed(parts, {
    left: -WALL.w / 2,
    top: -WALL.h,
    width: WALL.w,
    height: WALL.h,
  });
}

/**
 * A stub of three brick rows keeps the crown large in the icon, and the crest sits near the middle
 * of its height.
 */
const towerIcon = (look: Look) =>
  fitted(coatsIn(look, [tower(look, 135), put([0, -66, 0, 1.05], crest(look))], 2.4), 160, 160);

const crestIcon = (look: Look) => fitted(coatsIn(look, [crest(look)], 1.05), 128, 128);

/**
 * The own-key check makes an unknown id, or an inherited name such as "toString", return undefined
 * instead of reaching `picture`. Nothing is cached here: each call builds the picture again.
 */
const byId = (picture: (look: Look) => Picture) => (skinId: string) =>
  Object.hasOwn(looks, skinId) ? picture(looks[skinId]) : undefined;

/**
 * Follows the order of the entries in `looks`, so a look added there also appears here.
 */
export const wallSkinIds = Object.keys(looks);
export const wallSkinPicture = byId(wallOf);
export const wallSkinItem = byId(towerIcon);
export const wallSkinCrest = byId(crestIcon);
