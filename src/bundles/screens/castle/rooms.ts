/** The rooms at the top of the castle's tabs. Their origin is the middle of the upper edge. */
import { box, type Outline, oval, puff, stroke, wave } from '#bundles/art/pen';
import { schools } from '#bundles/icons/elements';
import { iconOf } from '#bundles/icons/icon';
import type { Ui } from '#bundles/kit/Ui';
import { backdrop, band, dice, type Painting, stamps, times, wash } from '#bundles/scenes/backdrop';
import { flame, starField } from '#bundles/scenes/props';
import { emitter, flipBook, halo, moved, prop, shown } from '#bundles/scenes/staging';
import {
  bones,
  cage,
  candle,
  flask,
  grimoire,
  lectern,
  owl,
  owlLids,
  trophy,
} from '#bundles/screens/castle/drawings';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';
import { OUTLINE } from '#engine/Picture';

/**
 * Both the painting and its place under the upper edge use this height, but the window, bookcases
 * and props are painted at fixed numbers and don't move with it.
 */
export const LIBRARY_HEIGHT = 640;
export const BESTIARY_HEIGHT = 560;

const SPINES = ['#b8434f', '#3f62c4', '#3f9a62', '#c98a3a', '#7d4cc0', '#2f8f9a', '#a85c8c'];
const IRON = { iron: '#7f89b0' };

/**
 * Bricks of 120 by 58 on a grid of 126 by 64 leave joints of 6, and odd rows shift left by half a
 * step, 63. The row count is rounded up to reach the bottom: a height of 560 needs 8.75 rows and
 * gets 9.
 */
function stones(bottom: number, colors: readonly string[]): Painting {
  const roll = dice(4);
  return times(Math.ceil(bottom / 64), (row) =>
    times(10, (column) =>
      wash(
        colors[Math.floor(roll(0, colors.length))],
        box(column * 126 - (row % 2) * 63, row * 64 + 30, 120, 58, 10),
      ),
    ),
  );
}

/** A row of books that stand on the height `foot`. */
function books(left: number, right: number, foot: number, seed: number): Painting {
  const roll = dice(seed);
  const row: Painting[] = [];
  // A new book starts only while more than 22 is left, so the last one, cut to fit, is never a
  // sliver. A gap of up to 22 can stay at the right end.
  for (let x = left; x < right - 22; ) {
    // With shelves 122 apart there are 102 between a foot and the board above, so a book of nearly
    // 98 plus its outline of 2 still fits under it.
    const [w, h] = [Math.min(roll(22, 38), right - x), roll(66, 98)];
    const middle = x + w / 2;
    // Painted from back to front: outline, spine, two gold bands and a pale streak of light.
    // Picking the colour relies on the roll staying below its upper bound, as an index equal to
    // the length has no colour.
    row.push(
      wash(OUTLINE, box(middle, foot - h / 2, w + 3, h + 4, 5)),
      wash(SPINES[Math.floor(roll(0, SPINES.length))], box(middle, foot - h / 2, w - 3, h - 2, 4)),
      wash('#ffd98ac0', box(middle, foot - h + 14, w - 3, 4), box(middle, foot - 16, w - 3, 4)),
      wash('#ffffff28', box(x + 7, foot - h / 2, 4, h - 8, 2)),
    );
    x += w;
  }
  return row;
}

/**
 * Shelf i takes seed + i, so the library's two cases, with seeds 3 and 11, use 3 to 7 and 11 to 15
 * and share none.
 */
function bookcase(x: number, seed: number): Painting {
  // The boards are painted after their books and cover the lower ends, since a foot at 112 lies
  // just below the board's upper edge at 110. The last wash is translucent and darkens the whole
  // case.
  return [
    wash(OUTLINE, box(x, 320, 262, 660)),
    wash('#6a3d2c', box(x, 320, 252, 660)),
    wash('#2a1726', box(x, 320, 216, 660)),
    times(5, (i) => [
      books(x - 106, x + 106, 112 + i * 122, seed + i),
      wash(OUTLINE, box(x, 121 + i * 122, 254, 22)),
      wash(['#b5703c', '#7a4634'], box(x, 121 + i * 122, 252, 15)),
    ]),
    wash('#1b123058', box(x, 320, 262, 660)),
  ];
}

/**
 * A pointed arch centred on x 540, with straight sides up to `top + half`. For half 182, top 135
 * and foot 574 the sides stand at 358 and 722, end at 317, and curve to a tip at (540, 135).
 */
const lancet = (half: number, top: number, foot: number): Outline =>
  `M${540 - half} ${foot} L${540 - half} ${top + half} Q${540 - half} ${top + half / 4} 540 ${top} Q${540 + half} ${top + half / 4} ${540 + half} ${top + half} L${540 + half} ${foot}Z`;

function paintLibrary(): Painting {
  const roll = dice(9);
  // Paintings count y downwards from the top. The floor comes after the bookcases and hides their
  // lowest boards, and the lectern, candles and flask follow so that they stand on it. The flames
  // of the two candles are separate nodes in `library`, so moving a candle here means moving its
  // flame there.
  return [
    wash('#261d48', band(0, LIBRARY_HEIGHT)),
    stones(LIBRARY_HEIGHT, ['#3d3370', '#43387a', '#382e68']),
    wash(OUTLINE, lancet(216, 96, 600)),
    wash(['#a79ddb', '#6d62a6'], lancet(210, 103, 600)),
    wash(OUTLINE, lancet(188, 128, 580)),
    wash(['#141a5c', '#3440a8', '#9a6fe0'], lancet(182, 135, 574)),
    wash('#ffffffd8', ...starField(roll, 34, [378, 702], [260, 520])),
    wash('#fff3c030', oval(630, 272, 58)),
    wash('#fff3c8', oval(630, 272, 40)),
    wash('#e8d69c', oval(618, 262, 8), oval(644, 284, 11)),
    wash('#b99af070', puff(450, 540, 90, 34, 9), puff(640, 548, 80, 26, 9)),
    bookcase(122, 3),
    bookcase(958, 11),
    wash(OUTLINE, band(596, LIBRARY_HEIGHT)),
    wash(['#c9864a', '#8c5333'], band(601, LIBRARY_HEIGHT)),
    stamps(lectern, {}, [[540, 552]]),
    stamps(candle(74), {}, [[716, 606]]),
    stamps(candle(48), {}, [[762, 612]]),
    stamps(flask('#ee7bff'), {}, [[664, 584, 0.62]]),
    wash(['#150d28e0', '#150d2800'], band(0, 260)),
  ];
}

function paintBestiary(): Painting {
  const roll = dice(2);
  // Leaves hang 26 apart, so a vine of 300 gets 11, the last at 280. The vines draw from one
  // shared roll, so changing the length or order of one changes the leaves of those after it.
  const vine = (x: number, length: number) => [
    wash('#1f5a3c', stroke(`M${x} 0 Q${x + 26} ${length / 2} ${x - 6} ${length}`, 9, 4)),
    wash('#3f9a52', ...times(Math.floor(length / 26), (i) => oval(x + roll(-12, 26), i * 26 + 20, 13, 8))),
  ];
  return [
    wash('#14282e', band(0, BESTIARY_HEIGHT)),
    stones(BESTIARY_HEIGHT, ['#2b4a52', '#305259', '#27434c', '#2f4f4a']),
    wash(
      '#0f1c24b0',
      ...times(3, (i) =>
        stroke(
          `M${318 + i * 20} ${400 + i * 6} Q${300 + i * 20} 450 ${270 + i * 22} ${486 + i * 5}`,
          2,
          12,
          2,
        ),
      ),
    ),
    vine(40, 470),
    vine(266, 300),
    vine(826, 340),
    vine(1046, 430),
    stamps(trophy, {}, [[540, 322, 0.98]], 1.1),
    stamps(bones, {}, [
      [90, 528, 0.9],
      [1000, 534, -0.7],
    ]),
    wash(['#0b1018e0', '#0b101800'], band(0, 250)),
  ];
}

const motes: ParticleSpec = {
  rate: 7,
  life: [1.2, 2.2],
  speed: [50, 110],
  angle: [70, 110],
  spread: 90,
  size: [24, 6],
  colors: ['#ffffff', '#ffd86a', '#d08cff'],
  shape: 'star',
  glow: true,
  follow: true,
};

/**
 * Life, glow and follow come from `motes`, so changing them there changes both rooms.
 */
const fireflies: ParticleSpec = {
  ...motes,
  rate: 4,
  speed: [10, 40],
  angle: [0, 360],
  spread: 420,
  size: [16, 6],
  colors: ['#f4ffb0', '#7fe8b0'],
  shape: 'dot',
};

/**
 * The distance from the middle sets the lag of the flame, so the bestiary's two fires at -226 and
 * 226 have the same lag, about 2.5. The halo's flicker takes the signed x instead.
 */
function fire<C>(ui: Ui<C>, flames: (lag: number) => Piece, x: number, y: number, scale: number): Piece {
  const flicker = (time: number) => ({ sx: 3, sy: 3, y: -30, alpha: 0.5 + 0.08 * wave(time * 1.7, x) });
  return ui.node({ x, y, scale }, moved(flicker, halo('#ff9a3a')), flames(Math.abs(x) / 90));
}

/** The sign of a school of magic, hovering on an arc over the grimoire. */
function hoveringSign(index: number): Piece {
  // Spreads the signs from 0.04 to 0.96 of a half circle, so the outermost stay off its very ends.
  // It needs at least two schools, as the divisor would be 0 with one; with five, the middle sign
  // gets a quarter turn, which puts it at x 0 and y -150 before it sways.
  const angle = Math.PI * (0.04 + (0.92 * index) / (schools.length - 1));
  const hover = (time: number) => ({
    x: -Math.cos(angle) * 205,
    y: -Math.sin(angle) * 150 + 8 * wave(time / 2.6, index * 0.3),
    angle: 6 * wave(time / 3.4, index * 0.2),
  });
  return moved(hover, shown(iconOf(schools[index], 68, 1.3)));
}

export function library<C>(ui: Ui<C>): Piece {
  const flames = flipBook(flame, 0.9);
  const glow = (time: number) => ({ sx: 2.8, sy: 2, y: -30, alpha: 0.75 + 0.2 * wave(time / 2) });
  // Nodes count y upwards from the upper edge, so a painted point (x, y) lies at (x - 540, -y):
  // the candle at (716, 606), 74 tall, has its top at (176, -532), and its flame starts 4 above
  // that. The owl's lids lie over its eyes and show for 0.16 of every 3.7 units of time, which
  // makes it blink.
  return ui.node(
    { name: 'library', h: 0, edges: { top: 0 } },
    ui.node({ y: -LIBRARY_HEIGHT / 2 }, shown(backdrop(0, LIBRARY_HEIGHT, paintLibrary))),
    fire(ui, flames, 176, -528, 0.36),
    fire(ui, flames, 222, -560, 0.32),
    ui.node(
      { x: -196, y: -606, scale: 0.86 },
      prop(owl),
      moved((time) => ({ alpha: time % 3.7 < 0.16 ? 1 : 0 }), prop(owlLids)),
    ),
    ui.node(
      { y: -440 },
      moved(glow, halo('#c77dff')),
      moved((time) => ({ y: 8 * wave(time / 3), sx: 0.9, sy: 0.9 }), prop(grimoire)),
      ui.node({ y: 50 }, emitter(motes), ...schools.map((_, i) => hoveringSign(i))),
    ),
  );
}

export function bestiary<C>(ui: Ui<C>): Piece {
  const flames = flipBook(flame, 0.9);
  // The swing turns the outer node while the cage hangs 130 below it, so the cage swings from its
  // chain's end instead of turning about its own middle. The phase depends on x, which keeps the
  // two cages out of step.
  const swinging = (x: number, y: number, eyes: string) =>
    ui.node(
      { x, y },
      moved(
        (time) => ({ angle: 2.5 * wave(time / 3.2, x / 500) }),
        ui.node({ y: -130 }, prop(cage(eyes), IRON)),
      ),
    );
  // Each candle is added before its fire so that flame and halo lie over it. The flame's -356 is
  // the candle's -420 plus its height of 60 and 4 more.
  return ui.node(
    { name: 'bestiary', h: 0, edges: { top: 0 } },
    ui.node({ y: -BESTIARY_HEIGHT / 2 }, shown(backdrop(0, BESTIARY_HEIGHT, paintBestiary))),
    swinging(-400, -120, '#ffe65e'),
    swinging(404, -140, '#ff6a8a'),
    ...[-226, 226].flatMap((x) => [
      ui.node({ x, y: -420 }, prop(candle(60))),
      fire(ui, flames, x, -356, 0.5),
    ]),
    ui.node({ y: -330 }, emitter(fireflies)),
  );
}
