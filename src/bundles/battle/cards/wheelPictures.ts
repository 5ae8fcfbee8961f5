/*
 * Draws the parts of a wheel with eight slots: its face, a set of lit bulbs, a highlighted slot
 * and a pointer. The first three share one canvas and centre through `disc`, so they line up when
 * laid over each other. `polar` places everything by angle, clockwise from the top, and `circle`,
 * `wedge` and `bulbs` turn that into path text.
 */
import type { Pictures } from '#bundles/battle/index';
import type { Layer, Picture } from '#engine/Picture';

/** The face is shown 1.1 times as large. */
export const WHEEL_SIZE = 800;
export const POINTER = { w: 200, h: 400 };

const R = WHEEL_SIZE / 2;
/**
 * The radius of the coloured slots, 354 of 400. The bulbs are centred at 378, within the red band
 * that shows between 364 and 391.
 */
const FIELD = R - 46;
const GOLD = ['#fff6b8', '#ffc53c', '#e8841e'];

/** A point at an angle clockwise from the top. */
function polar(degrees: number, radius: number): [number, number] {
  const angle = (degrees * Math.PI) / 180;
  return [R + radius * Math.sin(angle), R - radius * Math.cos(angle)];
}

/**
 * Uses two half circles, because an arc that ends where it starts draws nothing.
 */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}A${r} ${r} 0 1 0 ${x + r} ${y}A${r} ${r} 0 1 0 ${x - r} ${y}Z`;

/**
 * Slot 0 is centred on the top and spans -22.5 to 22.5 degrees. The pair from `polar` turns into
 * "x,y" inside the template.
 */
const wedge = (slot: number) =>
  `M${R} ${R}L${polar(slot * 45 - 22.5, FIELD)}A${FIELD} ${FIELD} 0 0 1 ${polar(slot * 45 + 22.5, FIELD)}Z`;

/** Every other one of the sixteen bulbs on the rim. */
const bulbs = (first: number, r: number) =>
  Array.from({ length: 8 }, (_, i) => circle(...polar(first + i * 45, R - 22), r)).join('');

const disc = (layers: readonly Layer[]): Picture => ({
  width: WHEEL_SIZE,
  height: WHEEL_SIZE,
  bleed: 24,
  layers,
});

/**
 * Each circle covers the middle of the one before and leaves a ring of it. Even and odd slots have
 * different colours, so no neighbours match.
 */
const face = () =>
  disc([
    { path: circle(R, R, R), fill: GOLD, outline: 7, drop: 14 },
    { path: circle(R, R, R - 9), fill: ['#f0564e', '#a81f44'], outline: 2 },
    { path: circle(R, R, FIELD + 10), fill: GOLD, outline: 2 },
    {
      path: [0, 2, 4, 6].map(wedge).join(''),
      fill: ['#38207c', '#7a48dc', '#a470f5'],
      radial: true,
      outline: 3,
    },
    {
      path: [1, 3, 5, 7].map(wedge).join(''),
      fill: ['#181c58', '#2c44a8', '#4a72e0'],
      radial: true,
      outline: 3,
    },
    { path: circle(R, R, 132), fill: ['#1b1730'], alpha: 0.3 },
    { path: bulbs(0, 11) + bulbs(22.5, 11), fill: ['#ffd98a'], outline: 3 },
  ]);

/**
 * The lower part stays empty so that the hub, at 100, 200, is the middle of the picture. Turned
 * about its centre, the pointer thus swings around the hub.
 */
const pointer = (): Picture => ({
  width: POINTER.w,
  height: POINTER.h,
  bleed: 14,
  layers: [
    {
      path: 'M100 0L152 92L124 84L136 200H64L76 84L48 92Z',
      fill: ['#ff9088', '#e8344c'],
      span: [0, 200],
      outline: 6,
    },
    { path: 'M100 8L56 85L82 77L76 150H100Z', fill: ['#ffffff'], alpha: 0.28 },
    { path: circle(100, 200, 74), fill: GOLD, span: [126, 274], outline: 6 },
    { path: circle(100, 200, 48), fill: ['#ff7a70', '#b81f44'], span: [152, 248], outline: 4 },
    { path: 'M100 162L110 190L138 200L110 210L100 238L90 210L62 200L90 190Z', fill: ['#fff6c8'] },
  ],
});

/**
 * The lights cover every other bulb, so a turn by 22.5 degrees moves them onto the remaining
 * eight. The selection is drawn for slot 0 and fits slot n after a clockwise turn by n times 45.
 */
export const pictures: Pictures = {
  'Battle/cards/wheel': face,
  'Battle/cards/wheelLights': () =>
    disc([{ path: bulbs(0, 11), fill: ['#ffffff'], glow: '#ffe277', glowSize: 14 }]),
  'Battle/cards/wheelSelect': () =>
    disc([
      {
        path: wedge(0),
        fill: ['#fff8c0', '#ffc02e'],
        span: [40, R],
        outline: 4,
        outlineColor: '#ffffff',
        glow: '#ffd54a',
        glowSize: 16,
      },
    ]),
  'Battle/cards/wheelPointer': pointer,
};
