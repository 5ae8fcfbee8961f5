/** Props shared by several scenes. Each stands on, or hangs from, (0, 0). */
import {
  type Drawing,
  flat,
  form,
  line,
  type Outline,
  oval,
  type Point,
  puff,
  star,
  stroke,
  swell,
  trim,
  warp,
  wave,
  whole,
} from '#bundles/art/pen';
import { type Dice, type Painting, times, wash } from '#bundles/scenes/backdrop';

/** Slots "cloud" and "belly". */
export const cloud: Drawing = [
  flat(
    'belly',
    'M-150 30 C-186 28 -180 -20 -136 -16 C-140 -62 -84 -76 -62 -46 C-50 -112 50 -112 60 -46 C88 -70 132 -46 124 -12 C176 -24 192 28 150 30Z',
  ),
  flat(
    'cloud',
    'M-164 14 C-172 -4 -160 -18 -136 -16 C-140 -62 -84 -76 -62 -46 C-50 -112 50 -112 60 -46 C88 -70 132 -46 124 -12 C150 -18 166 -8 168 4 Q130 22 96 2 Q56 26 14 0 Q-30 26 -72 2 Q-116 28 -164 14Z',
  ),
];

/**
 * Draws the right half only, from the tip at y - height out to the corner at `half` and back along
 * a wavy hem to the middle; `whole` adds the other side.
 */
const tier = (y: number, half: number, height: number): Outline =>
  whole(
    `M0 ${y - height} Q${half * 0.4} ${y - height * 0.35} ${half} ${y} Q${half * 0.7} ${y + 10} ${half * 0.45} ${y + 2} Q${half * 0.2} ${y + 14} 0 ${y + 12}`,
  );
/**
 * From the bottom up, because each tier covers the tip of the one below: the lowest ends at -120,
 * behind the second, whose hem is near -72. The top of the tree is at -180. `pine` and `farPine`
 * share these outlines.
 */
const TIERS = [tier(-30, 62, 90), tier(-72, 50, 80), tier(-112, 36, 68)];

/** Slot "leaf". */
export const pine: Drawing = [
  form('leather', stroke('M0 -4 L0 -30', 18)),
  TIERS.map((outline) => form('leaf', outline)),
];

/** A pine in the haze, without lines. Slot "leaf". */
export const farPine: Drawing = TIERS.map((outline) => swell('leaf', outline));

/** A range of peaks, each [x, y, half its width], lit from the left and fading towards `foot`. */
export const mountains = (
  peaks: readonly (readonly [number, number, number])[],
  foot: number,
  colors: { rock: string; haze: string; shade: string; cap: string },
): Painting =>
  peaks.map(([x, y, half]) => {
    // The distance from the peak down to the common foot, so higher peaks get longer slopes.
    const height = foot - y;
    // Takes points as shares of the mountain: [0, 0] is the peak and [1, 1] the right end of its
    // foot. For the peak [110, 600, 380] with foot 1020, the height is 420 and [0.26, 0.3] lands
    // at about (209, 726).
    const through = (...shares: Point[]): Outline => {
      return () => shares.map(([across, down]): Point => [x + across * half, y + down * height]);
    };
    // Snow and shade repeat the points of the rock's edge, such as [0.26, 0.3], so that they end
    // exactly on it; move them in all the outlines together. The shade must be written as # and
    // six digits with two more for alpha: '#4048b058' keeps its first 7 characters and fades to
    // '#4048b000', the same colour but clear.
    return [
      wash(
        [colors.rock, colors.haze],
        through([0, 0], [0.26, 0.3], [0.4, 0.34], [1, 1], [-1, 1], [-0.5, 0.46], [-0.26, 0.3]),
      ),
      wash(
        colors.cap,
        through([0, 0], [0.26, 0.3], [0.13, 0.25], [0.05, 0.36], [-0.07, 0.24], [-0.17, 0.34], [-0.26, 0.3]),
      ),
      wash(
        [colors.shade, `${colors.shade.slice(0, 7)}00`],
        through([0, 0], [0.26, 0.3], [0.4, 0.34], [1, 1], [0.2, 1], [0.02, 0.56], [0.1, 0.36], [-0.01, 0.18]),
      ),
    ];
  });

/** Tufts of grass between two heights. */
export const tufts = (roll: Dice, count: number, top: number, bottom: number): Outline[] =>
  times(count, () => {
    // The point is the foot of the tuft. Its middle blade rises 22 above it, so grass can stand
    // out a little over `top`.
    const [x, y] = [roll(0, 1080), roll(top, bottom)];
    return `M${x - 9} ${y} L${x - 15} ${y - 15} L${x - 4} ${y - 7} L${x} ${y - 22} L${x + 5} ${y - 7} L${x + 15} ${y - 16} L${x + 10} ${y}Z`;
  });

/**
 * A tuple and not a plain array, because `starField` spreads it into the two arguments of `roll`.
 */
type Range = readonly [from: number, to: number];

/** Four-pointed stars, scattered over an area. */
export const starField = (roll: Dice, count: number, x: Range, y: Range, size: Range = [3, 8]): Outline[] =>
  times(count, () => star(roll(...x), roll(...y), roll(...size), 4, 0.35));

/** Slot "leaf". */
export const bush: Drawing = [
  form('leaf', puff(0, -30, 68, 40, 9, 0.16)),
  line('M-34 -34 Q-26 -24 -14 -30', 3, 'leaf-'),
  line('M8 -44 Q18 -34 30 -42', 3, 'leaf-'),
];

/** A pole with a swallow-tailed flag in the wind. Slot "cloth". */
export const flag = (phase: number): Drawing => [
  warp(
    [form('cloth', 'M0 -86 L88 -80 L68 -62 L88 -44 L0 -40Z'), flat('gold', star(32, -63, 13, 4, 0.4))],
    ([x, y]) => [x, y + Math.min(9, x / 5) * wave(phase, x / 90)],
  ),
  form('wood', stroke('M0 0 L0 -90', 6)),
  form('gold', oval(0, -94, 6)),
];

/** The city's banner, hanging from its rod. Slot "cloth". */
export const banner = (phase: number): Drawing => [
  warp(
    [
      form('cloth', 'M-52 0 L52 0 L52 230 L0 192 L-52 230Z'),
      flat('gold', stroke('M-39 10 L-39 205 L0 176 L39 205 L39 10', 4)),
      trim('gold', star(0, 92, 32, 4, 0.4)),
    ],
    ([x, y]) => [x + (y / 36) * wave(phase, y / 300), y],
  ),
  form('gold', stroke('M-58 0 L58 0', 16)),
];

/**
 * Both shifts are multiplied by y, so the base at y = 0 stays in place while the tip at -92 sways
 * by up to about 8. The phase also depends on y, which bends the flame instead of tilting it. Its
 * height changes by up to a tenth, at twice the pace of the sway.
 */
export const flame = (phase: number): Drawing =>
  warp(
    [
      trim('#ff7a24', 'M-30 0 Q-44 -30 -22 -54 L-15 -36 Q-16 -70 6 -92 Q6 -62 23 -50 L28 -62 Q46 -26 30 0Z'),
      flat('#ffd84a', 'M-19 0 Q-26 -28 2 -56 Q4 -34 19 -25 Q24 -10 18 0Z'),
      flat('#fffbe0', oval(0, -8, 10, 15)),
    ],
    ([x, y]) => [x + (y / 11) * wave(phase, -y / 110), y * (1 + 0.1 * wave(2 * phase, x / 70))],
  );
