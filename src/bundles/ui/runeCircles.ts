/*
 * Generates the rune circles as vector layers from a small table of designs. A design's number of
 * points sets both the star in the middle and how many ornaments stand on the rim, so the two line
 * up. Corners are given in polar form and turned into paths around the centre. The exported ids
 * come from the same table, so a new row also adds its picture path and its looping clip.
 */
import { ring } from '#bundles/battle/wall/fittings';
import { times } from '#bundles/Map/Plot';
import type { Layer, Picture } from '#engine/Picture';

const CENTRE = 160;
const RIM = 132;

/**
 * The angle is in radians, the reach is the distance from the centre. [0, 168] lands at (328,
 * 160), 8 outside the 320-wide picture but within its bleed of 24.
 */
type Corner = readonly [angle: number, reach: number];

const outline = (corners: readonly Corner[]) =>
  `M${corners.map(([a, reach]) => `${CENTRE + reach * Math.cos(a)} ${CENTRE + reach * Math.sin(a)}`).join('L')}Z`;

/** What stands on the rim, as corners around the angle 0. */
// biome-ignore format: one shape a row
const CROWNS = {
  rays: [[-0.13, RIM], [0, 168], [0.13, RIM]],
  merlons: [[-0.17, RIM - 4], [-0.15, 158], [0.15, 158], [0.17, RIM - 4]],
  blades: [[-0.26, RIM - 4], [0.24, 168], [0.12, RIM - 4]],
  gems: [[0, 112], [-0.14, 140], [0, 168], [0.14, 140]],
} as const satisfies Record<string, readonly Corner[]>;

type Design = readonly [deep: string, bright: string, points: number, crown: keyof typeof CROWNS];

/** By the rune's id; "FW1000" is the circle without a rune. */
const DESIGNS: Readonly<Record<string, Design>> = {
  FW1000: ['#2a3fb0', '#7fd8ff', 6, 'gems'],
  FW1001: ['#4a1f9a', '#d49aff', 8, 'rays'],
  FW1002: ['#39415e', '#c9d6ee', 8, 'merlons'],
  FW1003: ['#7a1428', '#ff6a6a', 4, 'gems'],
  FW1004: ['#6e2a10', '#ff9a3c', 5, 'blades'],
  FW1005: ['#0f5a78', '#9ff4ff', 6, 'blades'],
  FW1006: ['#17122a', '#ff4f5e', 5, 'rays'],
  FW1007: ['#14562e', '#8cf06a', 7, 'blades'],
  FW1008: ['#3a1f7a', '#ffe25a', 3, 'gems'],
  FW1009: ['#7a4a0c', '#ffd54a', 10, 'merlons'],
  FW1010: ['#0c4448', '#6affd0', 9, 'rays'],
};

export const runeCircleIds = Object.keys(DESIGNS);

/** The circle under a hero's feet, seen from above. */
export function runeCircle(id: string): Picture | undefined {
  if (!Object.hasOwn(DESIGNS, id)) return undefined;
  const [deep, bright, points, crown] = DESIGNS[id];
  const step = (2 * Math.PI) / points;
  // Corners alternate between the outer and inner reach. Six points give twelve corners, 30
  // degrees apart, with tips at every even one.
  const star = (outer: number, inner: number) =>
    outline(times(2 * points, (i) => [(i * step) / 2, i % 2 ? inner : outer]));
  // Repeats the crown once a step, so each ornament stands beyond a tip of the star.
  const spikes = times(points, (i) => outline(CROWNS[crown].map(([a, reach]) => [a + i * step, reach])));
  // Later layers cover earlier ones: the deep star over the bright one leaves a bright band, 22
  // wide at the tips (118 - 96) and 14 at the inner corners.
  const layers: Layer[] = [
    { path: ring(CENTRE, RIM, RIM - 1), fill: [deep], alpha: 0.9 },
    { path: star(118, 66), fill: [bright] },
    { path: star(96, 52), fill: [deep] },
    { path: ring(CENTRE, RIM + 4, 16) + spikes.join(''), fill: [bright], glow: bright, glowSize: 12 },
    { path: spikes.join(''), fill: [bright] },
    { path: ring(CENTRE, RIM - 1, 6), fill: ['#ffffff'] },
  ];
  return { width: 2 * CENTRE, height: 2 * CENTRE, bleed: 24, layers };
}
