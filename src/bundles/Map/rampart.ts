/*
 * Builds the picture of a city wall out of horizontal bands, rows of stones and repeated
 * ornaments. Helpers return drawings in the wall's own coordinates, and the list of parts stacks
 * them from back to front. Each part is then turned into coats of paint by itself, and all the
 * coats are framed at the map's width.
 */
import { coatsOf, framed } from '#bundles/art/paint';
import { box, type Drawing, flat, form, line, oval, put, star, swell, trim } from '#bundles/art/pen';
import { flame } from '#bundles/icons/elements';
import { times, WIDTH } from '#bundles/Map/Plot';
import type { Picture } from '#engine/Picture';

/**
 * Ends inside the last row of stones, which covers y from 520 to 580, so no gap shows at the
 * bottom.
 */
const HEIGHT = 570;

const palette = { stone: '#a59ec4', cap: '#dcd6ec', face: '#6f6894', cloth: '#3e62d8', yellow: '#ffe65e' };

/**
 * Takes a top edge, while the box is placed by its centre. It is 40 wider than the wall, which
 * pushes the ends 20 past both sides.
 */
const band = (slot: string, top: number, height: number, alpha?: number) =>
  flat(slot, box(WIDTH / 2, top + height / 2, WIDTH + 40, height), alpha);

/** Rows of stones in their mortar. */
const courses = (slot: string, top: number, rows: number, height: number, width: number): Drawing => [
  band(`${slot}-`, top, rows * height),
  times(rows, (row) =>
    times(Math.ceil(WIDTH / width) + 1, (i) =>
      put(
        [i * width + ((row * 53 + top) % width) - width / 2, top + (row + 0.5) * height],
        flat(slot, box(0, 0, width - 6, height - 6, 9)),
        flat('white', box(0, 9 - height / 2, width - 20, 5, 2), 0.16),
        (i * 5 + row * 3) % 7 ? [] : line(`M14 ${4 - height / 2} L7 -8 L16 -1 L11 9`, 2.5, `${slot}-`),
      ),
    ),
  ),
];

/**
 * With a width of 90 and a pitch of 142, a gap of 52 stays between neighbours. Numbers 1, 4 and 7
 * are cracked.
 */
const merlon = (i: number): Drawing =>
  put(
    [43 + i * 142, 88],
    form('stone', box(0, 0, 90, 76, 10)),
    swell('cap', box(0, -25, 90, 26, 9)),
    i % 3 === 1 ? line('M-11 -36 L-3 -18 L-12 -6 L-5 10', 3, 'face-') : [],
  );

/**
 * The origin is the middle of the rod. It comes last to cover the cloth's upper edge.
 */
const banner: Drawing = [
  form('cloth', 'M-48 0 L48 0 L48 176 L0 146 L-48 176Z'),
  [-35, 35].map((x) => flat('gold', box(x, 80, 4, 148))),
  trim('gold', star(0, 72, 28, 4, 0.4)),
  form('gold', box(0, 0, 120, 16, 8)),
];

/**
 * The three pale ovals overlap, so the light is strongest in the middle. The bowl follows the
 * flame to hide its lower end.
 */
const brazier: Drawing = [
  [130, 95, 60].map((r) => flat('#ffb060', oval(0, -14, r, r * 0.5), 0.1)),
  flat('ink', oval(0, 8, 44, 13), 0.25),
  form('face-', 'M-22 6 L-9 -24 L9 -24 L22 6 Q0 13 -22 6Z'),
  put([0, -82, 0, 0.8], flame),
  form('face', 'M-38 -50 L38 -50 Q34 -18 0 -18 Q-34 -18 -38 -50Z'),
  form('gold', box(0, -49, 84, 12, 6)),
];

/** The city wall along the lower edge of a battle: battlements, the walk behind them, and its inner face. */
export function rampart(): Picture {
  // Order matters: merlons stand on the walk's edge, and banners and braziers lie over the inner
  // face. The first four bands all end at y = 110 but start 20 lower each time, so the shade
  // deepens from one layer to four. Rows of stones shift by row and top edge, and one stone in
  // about seven gets a crack.
  const parts: Drawing[] = [
    times(4, (i) => band('ink', 20 + i * 20, 90 - i * 20, 0.08)),
    courses('stone', 166, 3, 52, 130),
    band('ink', 166, 26, 0.2),
    band('ink', 95, 76),
    courses('face+', 120, 1, 46, 108),
    band('cap', 100, 20),
    times(8, merlon),
    courses('face', 340, 4, 60, 140),
    band('ink', 340, 44, 0.25),
    times(7, (i) => form('cap-', box(46 + i * 164, 336, 160, 36, 8))),
    [92, 988].map((x) => put([x, 346], banner)),
    [215, 865].map((x) => put([x, 268], brazier)),
  ];
  // Each part gets a thick line of its own.
  const coats = parts.flatMap((part) => coatsOf(part, palette));
  return framed(coats, { left: 0, top: 0, width: WIDTH, height: HEIGHT });
}
