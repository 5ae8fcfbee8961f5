/** The armoury behind the hero and the forge of the upgrade panel. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  type Outline,
  oval,
  put,
  star,
  stroke,
  trim,
  wave,
  whole,
} from '#bundles/art/pen';
import type { Ui } from '#bundles/kit/Ui';
import { backdrop, band, dice, type Painting, stamps, times, wash } from '#bundles/scenes/backdrop';
import { banner, flame, starField } from '#bundles/scenes/props';
import { emitter, flipBook, halo, moved, prop, shown } from '#bundles/scenes/staging';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * Painted heights count downwards from the upper edge, while places in the layout grow upwards.
 * `armoury` therefore hangs its backdrop at minus half this height, which brings the painting's
 * upper edge to the origin.
 */
export const ARMOURY_HEIGHT = 1240;
export const FORGE_HEIGHT = 330;
/**
 * The line where wall and window end and the paving begins. The hills' outline, the dais and the
 * carpet have heights of their own written as numbers, so they must be moved along with it.
 */
const FLOOR = 790;

/** Courses of uneven stones between two heights. */
function masonry(top: number, bottom: number, colors: readonly string[], seed: number): Painting {
  // The stones draw their colours from one sequence, row by row, so a further `roll` inside the
  // loops would shift the colours of the stones after it.
  const roll = dice(seed);
  // Rounding up lets the last course run past the bottom instead of leaving a strip: from -14 to
  // 330 gives 344 / 72 = 4.8, so 5 courses down to 346. Whatever is painted next has to cover any
  // excess that matters.
  return times(Math.ceil((bottom - top) / 72), (row) =>
    times(9, (column) => {
      // Odd courses move left by half a stone. Row 1, column 3 is centred on x = 432 - 72 = 360, y
      // = top + 108. Stones of 137 by 65 on a grid of 144 by 72 leave joints 7 wide.
      const [x, y] = [column * 144 - (row % 2) * 72, top + row * 72 + 36];
      return [
        wash(colors[Math.floor(roll(0, colors.length))], box(x, y, 137, 65, 10)),
        wash('#ffffff12', box(x - 8, y - 24, 104, 6, 3)),
      ];
    }),
  );
}

/**
 * The control points lie a third of `half` above `top` because a cubic curve stays below them;
 * this brings the crown to exactly `top`. For `arch(540, 330, 180, 790)` the curve starts at y =
 * 510 with its controls at 270, and its middle is (510 + 3 * 270 + 3 * 270 + 510) / 8 = 330.
 */
const arch = (x: number, top: number, half: number, foot: number): Outline =>
  `M${x - half} ${foot} L${x - half} ${top + half} C${x - half} ${top - half / 3} ${x + half} ${top - half / 3} ${x + half} ${top + half} L${x + half} ${foot}Z`;

/**
 * The origin is the centre of the arc, about which the nine wedges turn in steps of 20 degrees
 * from -80 to 80. Stamped at y = 512, the lowest side block ends at 512 + 34 + 210 + 34 = 790, on
 * the floor. The keystone comes after the wedges, as it overlaps the middle one.
 */
const archStones: Drawing = [
  times(4, (i) => both(form('stone', box(196, 34 + i * 70, 50, 68, 7)))),
  times(9, (i) => put([0, 0, i * 20 - 80], form('stone', 'M-38 -218 L38 -218 L29 -168 L-29 -168Z'))),
  form('stone+', 'M-34 -230 L34 -230 L24 -158 L-24 -158Z'),
  trim('gold', star(0, -196, 18, 4, 0.42)),
];

/**
 * Two steps, the lower first. A step's side is painted before its top, so the oval covers the
 * side's straight upper edge.
 */
const dais: Drawing = [
  form('stone-', whole('M0 -10 L236 4 L236 36 C200 92 60 92 0 92')),
  form('stone', oval(0, 4, 236, 54)),
  form('stone-', whole('M0 -30 L186 -22 L186 2 C160 44 50 44 0 44')),
  form('stone+', oval(0, -22, 186, 42)),
  flat('gold', oval(0, -22, 158, 33)),
  flat('#4c3d8a', oval(0, -22, 149, 29)),
  flat('#6a58b0', oval(0, -22, 104, 19)),
];

/**
 * The bowl is painted after the wooden shaft and hides its upper end. The mouth is near y = 0,
 * which is why `furnace` can stand a fire at (0, 2) on it.
 */
const sconce: Drawing = [
  form('iron', box(0, 62, 26, 44, 8)),
  form('wood', stroke('M0 10 L0 76', 18, 10)),
  form('iron', whole('M0 -4 L28 -4 L16 24 L0 24')),
  line('M-20 6 L20 6', 2.4),
];

const palette = { stone: '#8f86bd', iron: '#6d76a3', cloth: '#d8404f' };

function paintArmoury(): Painting {
  const roll = dice(5);
  // The ranges are a plain rectangle, while the window is rounded. A star near the corner (385,
  // 370) falls outside the opening, but is about 210 from the arch's centre and so lies under the
  // stones, which reach out to 218 and are painted later.
  const stars = starField(roll, 22, [385, 695], [370, 600]);
  // The joints fan out for depth: 120 apart at the wall and 230 apart at the front. The one with i
  // = 6 runs straight down at x = 540.
  const flagstones = times(13, (i) =>
    stroke(`M${i * 120 - 180} ${FLOOR} L${i * 230 - 840} ${ARMOURY_HEIGHT}`, 4, 7),
  );
  // Painted from back to front. The window must follow the masonry and precede its stone frame,
  // the dais must follow its shadow, and the two dark fades come last so that they tint everything
  // at the upper and lower ends.
  return [
    wash('#2a2148', band(0, ARMOURY_HEIGHT)),
    masonry(-2, FLOOR, ['#453a72', '#4b407b', '#403569', '#514584'], 3),
    wash(['#2b3f9e', '#6f7fe8', '#f3b0c8', '#ffdca8'], arch(540, 330, 180, FLOOR)),
    wash('#ffffffd0', ...stars),
    wash('#7a66c0', 'M360 790 L360 690 Q420 640 480 690 Q560 720 620 672 Q680 640 720 680 L720 790Z'),
    stamps(archStones, palette, [[540, 512]]),
    wash(['#5b4a80', '#342856'], band(FLOOR, ARMOURY_HEIGHT)),
    wash('#251c4288', ...flagstones, ...[0, 52, 124, 220, 340].map((y) => box(540, FLOOR + y, 1100, 6))),
    wash(['#b8324a', '#7d2142'], `M420 900 L660 900 L760 ${ARMOURY_HEIGHT} L320 ${ARMOURY_HEIGHT}Z`),
    wash(
      '#ffc83a',
      stroke(`M436 900 L344 ${ARMOURY_HEIGHT}`, 5, 8),
      stroke(`M644 900 L736 ${ARMOURY_HEIGHT}`, 5, 8),
    ),
    wash('#150d2860', oval(540, 892, 268, 66)),
    stamps(dais, palette, [[540, 850]], 1.1),
    stamps(sconce, palette, [
      [274, 640],
      [806, 640],
    ]),
    wash(['#150d28d0', '#150d2800'], band(0, 330)),
    wash(['#150d2800', '#150d28b0'], band(930, ARMOURY_HEIGHT)),
  ];
}

/**
 * The glowing mouth lies inside a dark arch that is 14 wider on either side and 12 higher, which
 * leaves a sooty rim round it.
 */
const paintForge = (): Painting => [
  wash('#2a1a2c', band(0, FORGE_HEIGHT)),
  masonry(-14, FORGE_HEIGHT, ['#54344a', '#5d3a4e', '#4b2e45'], 8),
  wash('#1b1730', arch(540, 22, 196, FORGE_HEIGHT)),
  wash(['#3a1430', '#a8302c', '#ff8a2a', '#ffd84a'], arch(540, 34, 182, FORGE_HEIGHT)),
  wash(['#150d2890', '#150d2800'], band(0, 110)),
];

const motes: ParticleSpec = {
  rate: 5,
  life: [1.6, 2.8],
  speed: [40, 90],
  angle: [80, 100],
  spread: 130,
  size: [20, 6],
  colors: ['#ffffff', '#ffd86a', '#b98cff'],
  shape: 'star',
  glow: true,
  follow: true,
};

/**
 * Takes its life, speed, angle, spread, glow and follow from `motes`, so a change to those there
 * also changes the furnace.
 */
const embers: ParticleSpec = {
  ...motes,
  rate: 9,
  size: [12, 4],
  colors: ['#fff3a8', '#ff8a2a'],
  shape: 'dot',
};

/** A flame with its light, standing on (x, y). */
function fire<C>(ui: Ui<C>, flames: (lag: number) => Piece, x: number, y: number, scale: number): Piece {
  // `x` goes into the wave along with the time to set fires at different places out of step. The
  // two torches of `furnace` both pass 0 and flicker alike.
  const flicker = (time: number) => ({ sx: 2.6, sy: 2.6, y: -30, alpha: 0.5 + 0.08 * wave(time * 1.7, x) });
  // The halo comes first and so lies behind the flames. The lag ignores the sign of x: at -266 and
  // 266 it is 0.38 for both.
  return ui.node({ x, y, scale }, moved(flicker, halo('#ff9a3a')), flames(Math.abs(x) / 700));
}

/** The origin is the middle of the upper edge. */
export function armoury<C>(ui: Ui<C>): Piece {
  const flames = flipBook(flame, 0.9);
  const banners = flipBook(banner, 3, palette);
  // The fires must stay over the sconces in the painting: those are at x = 274 and 806, or 266 to
  // either side of the middle at 540, and at a depth of 640, against -638 here. The banners get
  // different lags so that the pair does not wave in unison.
  return ui.node(
    { name: 'armoury' },
    ui.node({ y: -ARMOURY_HEIGHT / 2 }, shown(backdrop(0, ARMOURY_HEIGHT, paintArmoury))),
    ...[-1, 1].flatMap((side) => [
      ui.node({ x: side * 266, y: -300, scale: 0.72 }, banners(side > 0 ? 0.4 : 0)),
      fire(ui, flames, side * 266, -638, 0.72),
    ]),
    ui.node({ y: -740 }, emitter(motes)),
  );
}

/** A furnace mouth, as wide as the screen and centred on the origin. */
export function furnace<C>(ui: Ui<C>): Piece {
  const flames = flipBook(flame, 0.8);
  // The large fires stand on the lower edge, at minus half the height, and within the mouth's half
  // width of 182. A torch's fire is nested in its node, so its scale is 0.9 * 0.72 = 0.65.
  return ui.node(
    { name: 'furnace' },
    shown(backdrop(0, FORGE_HEIGHT, paintForge)),
    ...[-135, 135].map((x) => fire(ui, flames, x, -FORGE_HEIGHT / 2, 1.5)),
    ...[-330, 330].map((x) =>
      ui.node({ x, y: 10, scale: 0.9 }, prop(sconce, palette), fire(ui, flames, 0, 2, 0.72)),
    ),
    ui.node({ y: -60 }, emitter(embers)),
  );
}
