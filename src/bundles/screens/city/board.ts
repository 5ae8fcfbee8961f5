/** The notice board that carries a level, and the buttons around it. */
import { type Drawing, form } from '#bundles/art/pen';
import { withIcon } from '#bundles/icons/icon';
import { tones } from '#bundles/kit/colors';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Layer, Picture } from '#engine/Picture';

export const BOARD = { w: 950, h: 780 } as const;
export const BANNER = { w: 700, h: 104 } as const;

const BRASS = ['#fff1a0', '#f5b030'];
const WOOD = ['#c98a4e', '#a3642f', '#7e4826'];
const BEAM = 24;

/**
 * `as const` makes this a tuple of four, not an array of unknown length.
 */
const all = (inset: number) => [inset, inset, inset, inset] as const;

/** A brass fitting with its nail. `across` and `down` are 1 or -1, and point into the board. */
function fitting(across: number, down: number): Layer[] {
  // Measures from the corner that `across` and `down` select, so one outline serves all four.
  // `at(-4, 92)` is "-4 92" at the upper left and "954 688" at the lower right; the -4 lets the
  // brass overhang the wood, inside the picture's bleed of 20.
  const at = (x: number, y: number) => `${across > 0 ? x : BOARD.w - x} ${down > 0 ? y : BOARD.h - y}`;
  const top = down > 0 ? 0 : BOARD.h - 96;
  const plate = `M${at(-4, 92)}L${at(-4, 24)}Q${at(-4, -4)} ${at(24, -4)}L${at(92, -4)}L${at(78, 30)}L${at(46, 30)}Q${at(30, 30)} ${at(30, 46)}L${at(30, 78)}Z`;
  // An arc whose ends coincide draws nothing, so the end lies 0.1 off the start and the large-arc
  // flag takes the long way round.
  const nail = `M${at(10, 17)}A7 7 0 1 0 ${at(10, 17.1)}Z`;
  return [
    { path: plate, fill: BRASS, span: [top, top + 96], outline: 4 },
    { path: nail, fill: ['#a8601c'] },
  ];
}

const board = (): Picture => ({
  width: BOARD.w,
  height: BOARD.h,
  bleed: 20,
  layers: [
    { fill: WOOD, radius: 28, outline: 6, shine: 0.4, lip: 8, drop: 12 },
    { fill: ['#f8ebcf', '#f6e6c4', '#ecd5a6'], radius: 16, outline: 4, inset: all(BEAM) },
    ...[1, -1].flatMap((across) => [...fitting(across, 1), ...fitting(across, -1)]),
  ],
});

/** A red banner whose forked ends hang behind it. */
function banner(): Picture {
  const { w, h } = BANNER;
  // `x` turns a distance outwards from the banner's edge into a picture position, so the same path
  // makes both ends: 84 becomes -84 on the left and 784 on the right. With the outline of 5 that
  // needs 89 of the bleed of 96.
  const end = (x: (out: number) => number): Layer[] => [
    {
      path: `M${x(-40)} 26H${x(84)}L${x(54)} ${h / 2 + 20}L${x(84)} ${h + 14}H${x(-40)}Z`,
      fill: ['#d83c50', '#9c2040'],
      outline: 5,
      drop: 5,
    },
    { path: `M${x(-4)} ${h - 4}L${x(-40)} ${h + 14}V${h - 4}Z`, fill: ['#5c1430'] },
  ];
  // A stripe 4 high that starts at `y`. `hem(9)` covers 9 to 13 and `hem(h - 13)` covers 91 to 95,
  // which is again 9 from the edge.
  const hem = (y: number): Layer => ({ fill: BRASS, radius: 2, inset: [14, y, 14, h - y - 4] });
  // The ends come first, so the banner covers the 40 by which they reach inwards.
  return {
    width: w,
    height: h,
    bleed: 96,
    layers: [
      ...end((out) => -out),
      ...end((out) => w + out),
      { fill: ['#ff6f68', '#e0384c', '#c42c48'], radius: 14, outline: 5, drop: 5 },
      hem(9),
      hem(h - 13),
    ],
  };
}

/** A round button in a brass ring. */
const medallion = (size: number, fill: Colors): Picture => ({
  width: size,
  height: size,
  bleed: 14,
  layers: [
    { fill: BRASS, radius: size / 2, outline: 5, drop: 6 },
    { fill, radius: size / 2 - 9, outline: 3, shine: 0.4, inset: all(9) },
  ],
});

const chevron: Drawing = form('white', 'M-28 -44 L-2 -52 L42 0 L-2 52 L-28 44 L4 0Z');

export const pictures: Pictures = {
  'City/board': board,
  'City/banner': banner,
  'City/next': () => withIcon(medallion(104, tones.blue), chevron, 60, 1.5),
  'City/medallion': () => medallion(124, ['#6a7ce0', '#3c3c94']),
};
