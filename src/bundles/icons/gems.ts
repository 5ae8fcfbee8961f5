/*
 * Draws cut stones and crystals as layered shapes, each tinted from a single colour slot. A list
 * of corners goes through faceted, which turns it into an outline, a ring of facets and a table,
 * and cut then lays the glints on top. The diamond and the crystals use hand-written paths
 * instead. Later entries of a drawing cover earlier ones, so the order within each list matters.
 */
import { around, type Outline, pointsOf } from '#bundles/art/outlines';
import type { Point } from '#bundles/art/points';
import { type Drawing, flat, form, put, scatter } from '#bundles/art/shapes';
import { glint } from '#bundles/icons/signs';

const polygon = (...points: Point[]): string => `M${points.flat().join(' ')}Z`;

/** A stone with a flat table, and a facet on each edge that is lighter the more it faces the upper left. */
export function faceted(slot: string, corners: readonly Point[], table = 0.56): Drawing {
  // Shrinks towards (0, 0) and then lifts by 2, so corners must be given around the origin. At
  // 0.56 the corner (20, -48) becomes (11.2, -28.88), which leaves the lower facets a little
  // deeper than the upper ones.
  const inner = corners.map(([x, y]): Point => [x * table, y * table - 2]);
  const facets = corners.map((from, i) => {
    const next = (i + 1) % corners.length;
    const [dx, dy] = [corners[next][0] - from[0], corners[next][1] - from[1]];
    // The corners must run clockwise on screen, where y grows downwards. The top edge from (-20,
    // -48) to (20, -48) then gives 0.85 and '++', and a right edge running straight down gives
    // -0.53 and '-'. The opposite order would flip the sign and light the stone from below.
    const light = (dx * 0.85 - dy * 0.53) / Math.hypot(dx, dy);
    const tone = light > 0.8 ? '++' : light > 0.1 ? '+' : light > -0.8 ? '-' : '--';
    return flat(slot + tone, polygon(from, corners[next], inner[next], inner[i]));
  });
  return [form(slot, polygon(...corners)), facets, flat(slot, polygon(...inner))];
}

/**
 * Angle 0 gives (0, -ry), the top, and a quarter turn gives (rx, 0), the right, so growing angles
 * run clockwise as faceted needs.
 */
const regular = (sides: number, rx: number, ry = rx, turn = 0): readonly Point[] => {
  const outline: Outline = around(sides, (a) => [rx * Math.sin(a + turn), -ry * Math.cos(a + turn)]);
  return pointsOf(outline);
};

/** Mirrors the corners of the right half, which starts and ends on the centre line. */
const symmetric = (...half: Point[]): Point[] => [
  ...half,
  ...half
    .slice(1, -1)
    .map(([x, y]): Point => [-x, y])
    .reverse(),
];

/**
 * The '+' band across the crown is partly covered by the three facets after it and stays visible
 * as the facet between (0, -38), (29, -38) and (21, -10).
 */
export const diamond = (slot = 'sky'): Drawing => [
  form(slot, 'M-29 -38 L29 -38 L53 -10 L0 48 L-53 -10Z'),
  flat(`${slot}+`, 'M-29 -38 L29 -38 L53 -10 L-53 -10Z'),
  flat(`${slot}+++`, 'M-29 -38 L0 -38 L-21 -10Z'),
  flat(`${slot}++`, 'M0 -38 L21 -10 L-21 -10Z'),
  flat(slot, 'M29 -38 L53 -10 L21 -10Z'),
  flat(`${slot}+`, 'M-53 -10 L-21 -10 L0 48Z'),
  flat(slot, 'M-21 -10 L21 -10 L0 48Z'),
  flat(`${slot}-`, 'M21 -10 L53 -10 L0 48Z'),
  glint(-22, -14, 15),
];

/**
 * The glints have fixed places, so this suits stones of about 100 units around the origin.
 */
const cut = (slot: string, corners: readonly Point[]): Drawing => [
  faceted(slot, corners),
  glint(-14, -16, 15),
  glint(12, 8, 6),
];

/** A cut and a colour for each quality, starting at 1. */
export const gems: readonly Drawing[] = [
  cut('#b9c6dc', regular(4, 46, 54)),
  cut('green', [
    [-20, -48],
    [20, -48],
    [36, -32],
    [36, 32],
    [20, 48],
    [-20, 48],
    [-36, 32],
    [-36, -32],
  ]),
  cut('#3f97f8', symmetric([0, -56], [32, -12], [39, 14], [24, 40], [0, 47])),
  cut('#ae5cf8', regular(6, 50, 52)),
  cut('orange', regular(5, 52)),
  cut('red', symmetric([0, -28], [18, -43], [38, -40], [51, -20], [44, 8], [0, 48])),
  [cut('gold', regular(8, 52, 52, Math.PI / 8)), glint(24, -26, 12)],
  [
    faceted(
      'magenta',
      regular(10, 56).map(([x, y], i) => (i % 2 ? [x * 0.62, y * 0.62] : [x, y])),
    ),
    glint(-10, -12, 15),
  ],
];

/** A crystal that grows upwards from (0, 0). */
export const shard = (slot: string): Drawing => [
  form(slot, 'M-11 0 L-19 -58 L0 -84 L19 -58 L11 0Z'),
  flat(`${slot}+`, 'M-11 0 L-19 -58 L0 -84 L0 -54 L-2 0Z'),
  flat(`${slot}-`, 'M11 0 L19 -58 L7 -53 L4 0Z'),
  flat('white', 'M-19 -58 L0 -84 L-5 -54Z', 0.7),
];

/**
 * The shards' feet lie at y 38 to 42, and the slate rock comes last to hide them. The middle shard
 * reaches up to 42 - 84 * 1.1 = -50.4.
 */
export const crystals = (slot: string): Drawing => [
  scatter(
    [
      [-12, 38, -32, 0.74],
      [12, 38, 30, 0.82],
      [0, 42, 0, 1.1],
    ],
    shard(slot),
  ),
  form('slate', 'M-36 48 L-28 32 L-10 30 L2 36 L22 29 L36 48Z'),
];

/** An unknown gem: three of a colour. */
export const gemHeap = (slot: string): Drawing => [
  put([0, -16, 0, 0.74], cut(slot, regular(6, 50, 52))),
  put([-29, 24, -14, 0.52], cut(slot, regular(5, 52))),
  put([28, 24, 16, 0.56], diamond(slot)),
];
