/*
 * Describes a city view as plain data: a `Picture` whose layers are SVG paths with colours. The
 * helpers turn a position and a size into one layer or several, and `cityDay` joins them from the
 * sky forward to the plants. Later layers cover earlier ones, so the order within a helper matters
 * as much as the order of the calls. Here y grows downwards, so a height is subtracted from the
 * ground line.
 */
import { dot, HEIGHT, WIDTH } from '#bundles/MorvBundle/shapes';
import type { Colors, Layer, Picture } from '#engine/Picture';

/**
 * Each palette goes from light to dark. As `shape` runs the colours from top to bottom, everything
 * looks lit from above.
 */
const STONE: Colors = ['#f8f3ff', '#d3c8ec', '#a99bd0'];
const PLASTER: Colors = ['#fff8e8', '#e3c99c'];
const WOOD: Colors = ['#b9783f', '#7a4526'];
const LIGHT: Colors = ['#fff0a0', '#ffae35'];
const FLAG: Colors = ['#ff9a7a', '#e03a55'];
const BLUE: Colors = ['#a5c2ff', '#5f83f3', '#3d53c6'];
const RED: Colors = ['#ffb59a', '#ea6250', '#b93a47'];
const GOLD: Colors = ['#ffe79c', '#f4a83c', '#cb742b'];

/** A shape with the dark line around it; its colours run from its top to its bottom. */
const shape = (path: string, fill: Colors, top: number, bottom: number, outline = 8): Layer => ({
  path,
  fill,
  outline,
  span: [top, bottom],
});

/**
 * Has no outline and is partly see-through, so it shades or brightens the shapes drawn before it.
 */
const tint = (path: string, color: string, alpha: number): Layer => ({ path, fill: [color], alpha });

const block = (left: number, top: number, right: number, bottom: number) =>
  `M${left} ${bottom}V${top}H${right}V${bottom}Z`;

/**
 * The straight sides end at `top + half`, where a half circle takes over, so `top` is the highest
 * point. The gate's opening, with top 926 and half 60, has its sides end at 986.
 */
const arch = (x: number, top: number, half: number, bottom: number) =>
  `M${x - half} ${bottom}V${top + half}A${half} ${half} 0 0 1 ${x + half} ${top + half}V${bottom}Z`;

/** A round tower with a ring under its pointed roof. */
function tower(x: number, ground: number, width: number, height: number, roof = BLUE): Layer[] {
  const half = width / 2;
  const top = ground - height;
  // The ring stands out 14 beyond the wall and the eaves 24, so the roof overhangs the ring by 10
  // on each side.
  const ring = half + 14;
  const eaves = half + 24;
  // The roof grows with the width. The middle tower, 168 wide with its top at 680, has its peak at
  // 412.4, and its flag reaches 66 higher.
  const peak = top - 66 - width * 1.2;
  // Drawn from back to front: the pole starts 20 below the peak so that the roof hides its foot,
  // and the roof also covers the upper part of the ring.
  return [
    { path: `M${x} ${peak + 20}V${peak - 66}`, outline: 4 },
    shape(
      `M${x + 4} ${peak - 66}L${x + 68} ${peak - 44}L${x + 4} ${peak - 22}Z`,
      FLAG,
      peak - 66,
      peak - 22,
      5,
    ),
    shape(block(x - half, top, x + half, ground), STONE, top, ground),
    tint(block(x + half * 0.3, top, x + half, ground), '#33265f', 0.16),
    tint(block(x - half, top, x + half, top + 40), '#33265f', 0.2),
    shape(
      arch(x, top + 62, width * 0.13, top + 62 + width * 0.46),
      LIGHT,
      top + 62,
      top + 62 + width * 0.46,
      5,
    ),
    shape(
      `M${x - ring} ${top + 20}V${top - 40}H${x + ring}V${top + 20}Q${x} ${top + 34} ${x - ring} ${top + 20}Z`,
      STONE,
      top - 60,
      top + 50,
    ),
    shape(
      `M${x} ${peak}L${x + eaves} ${top - 42}Q${x} ${top - 10} ${x - eaves} ${top - 42}Z`,
      roof,
      peak,
      top - 20,
    ),
    tint(
      `M${x} ${peak + 26}L${x - eaves * 0.3} ${top - 34}L${x - eaves * 0.72} ${top - 42}Z`,
      '#ffffff',
      0.3,
    ),
  ];
}

/** A wall with battlements. */
function curtain(left: number, right: number, ground: number, height: number): Layer[] {
  const top = ground - height;
  // Teeth and gaps have the same width, and there is one gap fewer, so the wall begins and ends
  // with a tooth. From 300 to 780 that gives 8 teeth and 15 steps of 32. A wall must be at least
  // 32 wide to get a tooth at all.
  const teeth = Math.round((right - left) / 64);
  const step = (right - left) / (teeth * 2 - 1);
  const edge = Array.from({ length: teeth * 2 - 1 }, (_, i) => {
    // Even steps are teeth at full height; odd ones are gaps, 28 lower.
    const y = i % 2 ? top + 28 : top;
    return `V${y}H${(left + (i + 1) * step).toFixed(1)}`;
  });
  let bricks = '';
  // Rows are 40 apart and stop short of the ground: a wall from 916 to 1092 gets rows at 972, 1012
  // and 1052. Odd rows shift by 44, half the spacing of 88, and the limit on x keeps the last
  // brick inside the wall.
  for (let y = top + 56, row = 0; y < ground - 20; y += 40, row++) {
    for (let x = left + 20 + (row % 2) * 44; x < right - 50; x += 88) bricks += `M${x} ${y}h36v14h-36Z`;
  }
  return [
    shape(`M${left} ${ground}${edge.join('')}V${ground}Z`, STONE, top, ground),
    tint(bricks, '#5a4a8c', 0.22),
  ];
}

function gate(x: number, ground: number): Layer[] {
  // Each bar reaches from 4 left of its offset to 6 right of it, so these uneven numbers give bars
  // that are symmetrical about `x`, from -44 to 44.
  const bars = [-40, -14, 12, 38].map((at) => block(x + at - 4, ground - 156, x + at + 6, ground)).join('');
  return [
    shape(arch(x, ground - 196, 86, ground), PLASTER, ground - 196, ground),
    shape(arch(x, ground - 166, 60, ground), ['#2c2148', '#5d4160'], ground - 166, ground, 6),
    tint(bars, '#d39a55', 0.85),
  ];
}

/** A cottage with a chimney, a door and a lit window. */
function house(x: number, ground: number, size: number, roof: Colors): Layer[] {
  const half = size / 2;
  const top = ground - size * 0.6;
  // Walls take 0.6 of the size and the roof 0.5, so a house stands 1.1 times as high as it is
  // wide, not counting the chimney.
  const ridge = top - size * 0.5;
  const eaves = half + size * 0.16;
  // Places a part in fractions of the house's size: `dx` from the middle, `dy` up from the ground.
  // For the house of 112 at x 186, the door runs from about 150 to 179 and is about 45 high.
  const at = (dx: number, dy: number, w: number, h: number) =>
    block(x + dx * size, ground - (dy + h) * size, x + (dx + w) * size, ground - dy * size);
  // The chimney comes first so that the roof covers its foot.
  return [
    shape(at(0.14, 0.9, 0.16, 0.34), STONE, ridge - 20, top, 6),
    shape(at(-0.5, 0, 1, 0.6), PLASTER, top, ground, 7),
    shape(
      `M${x - eaves} ${top + 8}L${x - half * 0.5} ${ridge}H${x + half * 0.5}L${x + eaves} ${top + 8}Z`,
      roof,
      ridge,
      top,
      7,
    ),
    shape(at(-0.32, 0, 0.26, 0.4), WOOD, top, ground, 5),
    shape(at(0.1, 0.14, 0.24, 0.22), LIGHT, top, ground, 5),
  ];
}

/** Round heaps on a flat bottom. */
function cloud(x: number, y: number, size: number): Layer {
  // Each row holds a heap's offset from the cloud's middle and its radius, as fractions of the
  // size.
  const heaps = [
    [-0.62, 0.02, 0.3],
    [-0.24, -0.2, 0.42],
    [0.22, -0.12, 0.36],
    [0.6, 0.04, 0.28],
  ].map(([dx, dy, radius]) => dot(x + dx * size, y + dy * size, radius * size));
  // Drawn the same way round as the heaps, or it would cut holes into them.
  const floor = `M${x - size * 0.7} ${y}V${y + size * 0.31}H${x + size * 0.7}V${y}Z`;
  const span = [y - size * 0.6, y + size * 0.31] as const;
  // Heaps and floor form a single path, since separate layers at this alpha would show darker
  // seams where they overlap.
  return { path: heaps.join('') + floor, fill: ['#ffffff', '#dbe8ff'], alpha: 0.9, span };
}

/** Two far peaks with snow on them. */
function peaks(x: number, top: number, fill: Colors): Layer[] {
  // The foot at 1180 lies below the hill's edge, which is nowhere lower than 1146, so the hill
  // painted later hides it.
  const rock = `M${x - 220} 1180L${x - 40} ${top + 60}L${x + 40} ${top + 150}L${x + 170} ${top}L${x + 420} 1180Z`;
  // Begins with the same two summits and saddle as the rock, so a change to those points must be
  // made in both paths.
  const snow = `M${x - 40} ${top + 60}L${x + 40} ${top + 150}L${x + 170} ${top}L${x + 210} ${top + 116}L${x + 176} ${top + 96}L${x + 140} ${top + 140}L${x + 104} ${top + 108}L${x + 44} ${top + 206}L${x - 8} ${top + 138}L${x - 40} ${top + 166}L${x - 70} ${top + 130}Z`;
  return [
    { path: rock, fill, span: [top, 1180] },
    { path: snow, fill: ['#ffffff'], alpha: 0.75 },
  ];
}

const plant = (icon: string, x: number, y: number, size: number): Layer => ({
  icon,
  x,
  y,
  size,
  fill: ['#b4e57c', '#58a756', '#37744a'],
  outline: 7,
});

/** Winds down from the gate; `wider` makes room for its edges. */
const way = (wider: number) =>
  `M${486 - wider} 1092H${594 + wider}C${640 + wider} 1190 ${560 + wider} 1260 ${620 + wider} 1380S${860 + wider * 2} 1700 ${820 + wider * 2} ${HEIGHT}H${300 - wider * 2}C${330 - wider * 2} 1760 ${470 - wider} 1560 ${440 - wider} 1400S${520 - wider} 1200 ${486 - wider} 1092Z`;

/** The city by day: the castle on its hill, and the way that leads up to it. */
export const cityDay: Picture = {
  width: WIDTH,
  height: HEIGHT,
  layers: [
    {
      radius: 0,
      inset: [0, 0, 0, HEIGHT - 1200],
      fill: ['#3d59c6', '#5d86ed', '#8fb8ff', '#c9dcfb', '#ffeccb'],
    },
    {
      path: dot(872, 400, 60),
      fill: ['#fffbe0', '#ffe48c'],
      span: [340, 460],
      glow: '#fff1b8',
      glowSize: 90,
    },
    cloud(210, 330, 130),
    cloud(940, 560, 100),
    cloud(700, 240, 84),
    ...peaks(150, 700, ['#7f9fe6', '#b5cbf5']),
    ...peaks(830, 650, ['#7492e0', '#b5cbf5']),
    {
      path: `M0 1146Q260 1016 540 1050T1080 1112V${HEIGHT}H0Z`,
      fill: ['#c3e58a', '#86c26b', '#5d9d5c', '#3d7250'],
      span: [1030, 1900],
    },
    ...house(186, 1116, 112, GOLD),
    ...house(908, 1122, 124, BLUE),
    ...tower(540, 1000, 168, 320),
    ...tower(386, 1040, 118, 220),
    ...tower(694, 1040, 118, 220),
    ...curtain(300, 780, 1092, 176),
    ...gate(540, 1092),
    ...tower(298, 1106, 106, 190, RED),
    ...tower(782, 1106, 106, 190, RED),
    { path: way(12), fill: ['#a98a58'], alpha: 0.7 },
    { path: way(0), fill: ['#f8e8bd', '#e2c78f', '#c3a16c'], span: [1092, 1900] },
    plant('pine-tree', 84, 1086, 200),
    plant('fruit-tree', 1004, 1100, 186),
    plant('pine-tree', 168, 1190, 140),
    plant('high-grass', 930, 1204, 100),
    plant('high-grass', 356, 1190, 70),
    plant('high-grass', 700, 1170, 66),
  ],
};
