/*
 * Gives the workshop's drawings their picture names, ready to be drawn on demand. For each entry
 * in `trades` it makes a house, a heap of goods, a stall, a banner and one picture per wing, all
 * in that building's palette. The three icons at the end don't depend on a building.
 */
import { both, box, type Drawing, flat, form, line, type Palette, pictureOf, whole } from '#bundles/art/pen';
import { hammer } from '#bundles/icons/arms';
import { alarmClock } from '#bundles/icons/city';
import { iconOf } from '#bundles/icons/icon';
import { coin } from '#bundles/icons/money';
import { times } from '#bundles/scenes/backdrop';
import type { Pictures } from '#bundles/screens/index';
import { heapOf, trades, wings } from '#bundles/screens/workshop/houses';
import { bannerOf } from '#bundles/screens/workshop/lane';

/** The areas of the drawings that become pictures. */
export const HOUSE = { left: -200, top: -380, width: 400, height: 400 };
/**
 * Holds the crate and the goods above it, with 10 units below the ground line.
 */
export const HEAP = { left: -55, top: -100, width: 110, height: 110 };
/**
 * Wide enough for the hem of the awning, which reaches 274 to each side.
 */
export const STALL = { left: -280, top: -190, width: 560, height: 350 };

/**
 * Odd, so that both outer stripes have the colour of the roof.
 */
const STRIPES = 9;

/** Two shelves around (0, 0), under a striped awning. */
const stall: Drawing = [
  form('leather', box(0, 0, 512, 280, 6)),
  times(7, (i) => line(`M${i * 63 - 189} -130 L${i * 63 - 189} 130`, 2, 'leather-')),
  flat('dark', box(0, -112, 504, 50), 0.35),
  both(form('wood', box(256, 6, 18, 296, 5))),
  form('wood', box(0, 0, 520, 11, 3)),
  form('wood+', box(0, 136, 546, 24, 7)),
  times(STRIPES, (i) => {
    // Edges as fractions from -1 to 1: the first stripe runs from -1 to about -0.78.
    const [from, to] = [i, i + 1].map((edge) => (2 * edge) / STRIPES - 1);
    // The hem spreads to 274 where the top has 250, so the stripes fan out. It sags 20 in the
    // middle, half the control point's 40.
    const hem = `L${to * 274} -146 Q${(from + to) * 137} -106 ${from * 274} -146Z`;
    return form(i % 2 ? 'bone' : 'roof', `M${from * 250} -180 L${to * 250} -180 ${hem}`);
  }),
  form('wood', whole('M0 -187 L256 -187 L256 -177 L0 -177')),
];

/**
 * Returns a function, so the drawing is rendered when the picture is asked for and not on import.
 */
const lazy = (drawing: Drawing, palette: Palette, frame: typeof HOUSE) => () =>
  pictureOf(drawing, { palette, frame });

/**
 * Numbers start at 1, for buildings and wings alike. Wings share the frame of the house, so both
 * pictures line up when one lies behind the other.
 */
const byBuilding: Pictures = Object.fromEntries(
  trades.flatMap(({ house, good, palette }, i) => [
    [`Workshop/icon_${i + 1}`, lazy(house, palette, HOUSE)],
    [`Workshop/heap_${i + 1}`, lazy(heapOf(good), palette, HEAP)],
    [`Workshop/stall_${i + 1}`, lazy(stall, palette, STALL)],
    [`Workshop/banner_${i + 1}`, () => bannerOf(palette.roof)],
    ...wings.map((wing, n) => [`Workshop/wings_${i + 1}_${n + 1}`, lazy(wing, palette, HOUSE)]),
  ]),
);

export const uiPictures: Pictures = {
  ...byBuilding,
  'Workshop/clock': () => iconOf(alarmClock),
  'Workshop/crate': () => iconOf(heapOf(coin)),
  'Workshop/hammer': () => iconOf(hammer),
};
