/** The heroes that a player collects: archers, assassins, priests and warriors. */
import {
  both,
  box,
  type Drawing,
  face,
  flat,
  form,
  gloss,
  line,
  lit,
  oval,
  put,
  recolored,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { hammer, sword } from '#bundles/icons/arms';

/**
 * What one hero type supplies. Heroes of a type share their shapes and differ in the colours put
 * into the slots "cloth" and "hair".
 */
interface Calling {
  /**
   * Drawn around (0, 0); `companion` raises it to y -98 to set it on the body.
   */
  head: Drawing;
  /**
   * Upright around (0, 0). `callingSign` shows it without dyeing, so a "cloth" or "hair" slot used
   * here would not be replaced there.
   */
  weapon: Drawing;
  /** Cloth and hair of the type's heroes. The last pair is its special hero's. */
  colors: readonly (readonly [cloth: string, hair: string])[];
}

/**
 * A fixed colour and not a slot, so dyeing leaves the skin alike for all heroes.
 */
const SKIN = '#ffcfa6';

/**
 * The lid and slant of the eyes set a type's expression. The iris uses a shade of "cloth", so the
 * eyes change with the hero's clothes.
 */
const features = (lid: number, slant: number): Drawing => [
  form(SKIN, oval(0, 8, 36, 33)),
  face({ x: 15, y: 8, r: 8.5, lid, slant, iris: 'cloth-', gaze: [-0.05, 0.1] }).eyes,
  both(flat('pink', oval(25, 22, 6, 3.5), 0.6)),
  line('M-7 27 Q1 33 8 26', 2.4),
];

/**
 * The features go between the back hair and the fringe: earlier they would be covered by the hair,
 * later they would lie on top of the fringe and hat.
 */
const archer: Calling = {
  head: [
    both(form(SKIN, 'M30 0 L58 -10 Q52 16 32 20Z')),
    form('hair', whole('M0 -30 C48 -30 44 14 40 36 L0 30')),
    features(0.9, 0.15),
    form('hair', 'M-37 2 Q-36 -26 0 -26 Q36 -26 37 2 Q22 -4 14 -14 Q-8 0 -37 2Z'),
    form('red', 'M14 -30 Q22 -64 54 -66 Q50 -36 22 -24Z'),
    form('cloth', 'M-42 -12 Q-30 -46 -6 -58 Q26 -44 42 -14 Q0 -26 -42 -12Z'),
    form('cloth+', stroke('M-43 -11 Q0 -28 43 -13', 11)),
  ],
  weapon: [trim('white', stroke('M-8 -48 L-8 48', 2)), form('wood', stroke('M-8 -50 Q40 0 -8 50', 6, 15, 6))],
  colors: [
    ['#55b84a', '#f0a13c'],
    ['#2f9a7a', '#8a5634'],
    ['#6f7fe8', '#eef2ff'],
  ],
};

/**
 * The mask in the hair colour is painted after the features and covers their mouth; the line at y
 * 32 is a fold on it.
 */
const assassin: Calling = {
  head: [
    form('cloth', whole('M0 -56 Q46 -34 48 10 Q46 44 0 48')),
    flat('cloth--', oval(0, 8, 40, 36)),
    features(0.45, 0.5),
    form('cloth', 'M-42 2 Q-30 -36 0 -40 Q30 -36 42 2 Q16 -16 0 -6 Q-16 -16 -42 2Z'),
    form('hair', whole('M0 15 Q20 22 37 17 Q32 42 0 50')),
    line('M-16 32 Q0 38 16 32', 2.2),
    trim('gold', star(0, -26, 8, 4, 0.5)),
  ],
  weapon: put([0, -6, 0, 0.7], sword),
  colors: [
    ['#6a4fb0', '#e0404f'],
    ['#4a5a86', '#c9d2dc'],
    ['#b02c48', '#453d66'],
  ],
};

/**
 * The band and its star come last, over the roots of the fringe.
 */
const priest: Calling = {
  head: [
    lit('#fff0a0', stroke('M-30 -52 C-30 -66 30 -66 30 -52 C30 -40 -30 -40 -30 -52', 5)),
    form('white', whole('M0 -42 C44 -42 46 6 52 44 L0 40')),
    form('hair', whole('M0 -24 C44 -24 42 20 34 44 L0 34')),
    features(1.1, -0.1),
    both(form('hair', 'M0 -22 Q32 -24 37 6 Q12 0 0 -22Z')),
    form('cloth', stroke('M-37 -14 Q0 -38 37 -14', 13)),
    form('gold', star(0, -28, 14, 4, 0.5)),
  ],
  weapon: [
    form('wood', stroke('M0 -30 L0 52', 8)),
    form('gold', star(0, -42, 22, 8, 0.62)),
    trim('white', oval(0, -42, 8)),
  ],
  colors: [
    ['#55aaff', '#ffd86a'],
    ['#ffa83a', '#b5703c'],
    ['#9655ee', '#d5def6'],
  ],
};

/**
 * The beard and moustache follow the features, because they have to lie over the lower face. The
 * helmet then covers the forehead and its strip runs down over the brow band.
 */
const warrior: Calling = {
  head: [
    both(form('bone', stroke('M32 -18 Q58 -22 52 -54', 19, 14, 3))),
    features(0.55, 0.4),
    form('hair', whole('M0 34 Q18 34 22 24 L36 14 Q40 46 0 58')),
    both(form('hair', 'M0 20 Q16 14 26 28 Q10 32 0 24Z')),
    form('steel', whole('M0 -44 C26 -44 40 -26 40 -6 L0 -6')),
    form('cloth', stroke('M-39 -7 Q0 -14 39 -7', 12)),
    form('cloth', whole('M0 -50 L7 -44 L5 10 L0 15')),
    gloss('M-28 -22 Q-24 -33 -14 -37', 4),
  ],
  weapon: put([0, -8, -30, 0.85], hammer),
  colors: [
    ['#e0904c', '#e0582c'],
    ['#7f89b0', '#6a5a50'],
    ['#f0454f', '#fff0c8'],
  ],
};

/**
 * The order is part of the id scheme: index 0 belongs to ids from 71000, index 3 to ids from
 * 74000. `callingSign` uses the same order, counted from 1.
 */
const callings = [archer, assassin, priest, warrior];

/** An id such as 72101 holds the type in its second digit; special heroes are numbered from 101. */
function designOf(id: number) {
  // For 72101 this is 72 - 71 = 1, the assassin. Ids outside 71000 to 74999 find no entry.
  const calling = callings[Math.floor(id / 1000) - 71];
  if (!calling) return undefined;
  // 72101 leaves 101 and takes the special pair. Lower numbers alternate: 71001 gives index 0 and
  // 71002 gives index 1.
  const [cloth, hair] = calling.colors[id % 1000 > 100 ? 2 : (id + 1) % 2];
  // The colours are applied to whatever the caller has composed, so head, body and weapon change
  // together.
  return { ...calling, dye: (...drawing: Drawing[]) => recolored({ cloth, hair }, drawing) };
}

/**
 * Returns undefined for an id that belongs to no type.
 */
export function companionHead(id: number): Drawing | undefined {
  const design = designOf(id);
  return design?.dye(design.head);
}

/** The weapon of a type, from 1. */
export const callingSign = (type: number): Drawing => put([0, 0, 35], callings[type - 1].weapon);

/**
 * With everything left at 0 the figure stands still.
 */
export interface Stance {
  /** How far the body sinks, the right foot lifts and the weapon swings. */
  bob?: number;
  /**
   * A negative value lifts the left foot instead.
   */
  step?: number;
  /**
   * In degrees, added to the weapon's resting tilt of 14.
   */
  swing?: number;
}

/** The whole figure, with its feet on the origin. */
export function companion(id: number, { bob = 0, step = 0, swing = 0 }: Stance = {}): Drawing | undefined {
  const design = designOf(id);
  // The feet stay outside the group that `bob` moves, so they keep to the ground while the body
  // sinks. Only one foot rises at a time: a step of 4 puts the right one at y -11 and leaves the
  // left at -7.
  return design?.dye(
    [-1, 1].map((side) => form('leather', oval(side * 15, -7 - Math.max(0, side * step), 13, 8))),
    put(
      [0, bob],
      form('cloth', whole('M0 -62 L20 -62 Q32 -36 30 -14 Q14 -8 0 -8')),
      trim('leather', box(0, -28, 56, 9, 3)),
      trim('gold', box(0, -28, 13, 13, 3)),
      form(SKIN, oval(-36, -36, 10)),
      put([0, -98], design.head),
      put([48, -42, 14 + swing], put([0, -16, 0, 0.85], design.weapon), form(SKIN, oval(0, 0, 10))),
    ),
  );
}
