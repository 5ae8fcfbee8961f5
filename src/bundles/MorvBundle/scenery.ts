/*
 * Composes scenes as lists of vector layers, later ones covering earlier ones: a night view of the
 * wall, the rampart alone, and battlefields coloured by a Ground. Small builders return layers or
 * path strings that the pictures spread into their lists. All the scattered details come from
 * seeded points, so the same seed gives the same scene.
 */
import { shade } from '#bundles/kit/colors';
import { palettes } from '#bundles/kit/palettes';
import { dot, HEIGHT, scatter, WIDTH } from '#bundles/MorvBundle/shapes';
import type { Layer, Picture } from '#engine/Picture';

function stars(height: number): Layer {
  // Squaring y crowds the stars towards the top: a y of 0.5 lands at 250 of 1000, not 500.
  const path = scatter(110, 7)
    .map(([x, y, size]) => dot(Math.round(x * WIDTH), Math.round(y * y * height), 1.5 + size * 3))
    .join('');
  return { path, fill: ['#ffffff', '#ffffff', '#ffffff40'] };
}

/**
 * top and bottom are y positions, while inset wants margins: a bottom of 1420 becomes 2160 - 1420
 * = 740.
 */
function box(top: number, bottom: number, fill: readonly string[], alpha = 1): Layer {
  return { radius: 0, inset: [0, top, 0, HEIGHT - bottom], fill, alpha };
}

/** Battlements with rows of bricks below. */
function wall(top: number, light: readonly string[], bottom = HEIGHT): Layer[] {
  const tooth = 72;
  const gap = 54;
  // The outline runs 20 units past the sides and the bottom, so its stroke shows only along the
  // battlements.
  let crown = `M-20 ${bottom + 20}V${top + 84}`;
  for (let x = -8; x < WIDTH; x += tooth + gap) {
    // Draws one tooth with rounded corners, then drops to top + 62, the floor of the gap that the
    // next H crosses.
    crown += `H${x}V${top + 8}a8 8 0 0 1 8 -8H${x + tooth - 8}a8 8 0 0 1 8 8V${top + 62}`;
  }
  crown += `H${WIDTH + 20}V${bottom + 20}Z`;
  let bricks = '';
  for (let y = top + 108, row = 0; y < bottom; y += 66, row++) {
    // Odd rows shift by 76, half of the 152 pitch, for a brick bond; bricks of 140 by 54 leave
    // joints of 12 both ways.
    for (let x = -140 + (row % 2) * 76; x < WIDTH; x += 152) bricks += brick(x, y, 140, 54);
  }
  return [
    { path: crown, fill: light, outline: 7, span: [top, bottom] },
    { path: bricks, fill: ['#ffffff'], alpha: 0.15 },
  ];
}

/**
 * The corners take 10 units at each end, so a brick needs at least 20 in width and height.
 */
const brick = (x: number, y: number, w: number, h: number) =>
  `M${x + 10} ${y}h${w - 20}a10 10 0 0 1 10 10v${h - 20}a10 10 0 0 1 -10 10h${20 - w}a10 10 0 0 1 -10 -10v${20 - h}a10 10 0 0 1 10 -10Z`;

const shadowOf = (icon: string, x: number, y: number, size: number, flip = false): Layer => ({
  icon,
  x,
  y,
  size,
  flip,
  fill: ['#5a4a8c', '#3a3066'],
  outline: 6,
});

/** Monsters wait beyond the wall, and one old man stands on it. */
export const nightWatch: Picture = {
  width: WIDTH,
  height: HEIGHT,
  layers: [
    box(0, 1420, ['#211d4a', '#2f2a6b', '#43389a', '#6b4596', '#a85c86', '#e0786e', '#f29a6d']),
    stars(1000),
    {
      path: dot(814, 445, 115),
      fill: ['#fff6d0', '#ffe9a6', '#ffdf8f'],
      span: [330, 560],
      glow: '#ffe9a6',
      glowSize: 70,
    },
    shadowOf('troll', 100, 1210, 300),
    shadowOf('goblin', 340, 1212, 220),
    shadowOf('werewolf', 900, 1200, 270),
    shadowOf('skeleton', 1056, 1210, 200),
    ...wall(1346, ['#cfc6dd', '#a9a0bd', '#8d84a6', '#6f6789']),
    box(1646, HEIGHT, ['#1b173000', '#1b1730a0']),
    {
      icon: 'wizard-face',
      x: 540,
      y: 1262,
      size: 290,
      fill: palettes.wizard,
      outline: 7,
      glow: '#8fb0ff',
      glowSize: 50,
    },
  ],
};

/** The wall that the player defends, as it stands across the lower end of the field. */
export const rampart: Picture = {
  width: WIDTH,
  height: 900,
  layers: wall(20, ['#d6cde6', '#a499be', '#6f6789', '#575070'], 900),
};

interface Ground {
  /** From the far end to the wall. */
  earth: readonly string[];
  path: readonly string[];
  /**
   * Icon names, used in turn; the list must not be empty.
   */
  things: readonly string[];
  /**
   * The last colour, darkened, also outlines the plants, so at least one is needed.
   */
  tint: readonly string[];
}

/** Plants crowd at both sides and leave the middle to the fight. */
function plants({ things, tint }: Ground, seed: number): Layer[] {
  // Plants keep to x 0 to 172 on the left and 828 to 1080 on the right. A seed of 0 would hold
  // scatter at zero and pile all 26 at x 0, y 200.
  const places = scatter(26, seed).map(([x, y, size]) => ({
    x: Math.round(x < 0.4 ? x * 430 : 1080 - (1 - x) * 420),
    y: Math.round(200 + y * 1480),
    size: 96 + Math.round(size * 74),
  }));
  // Sorting by y draws the far plants first, so that nearer ones overlap them.
  return places
    .toSorted((a, b) => a.y - b.y)
    .map(({ x, y, size }, i) => ({
      icon: things[(i + seed) % things.length],
      x,
      y,
      size,
      fill: tint.map((color) => shade(color, -0.2)),
      outline: 4,
      outlineColor: shade(tint.at(-1)!, -0.5),
      drop: 6,
    }));
}

/** A field seen from the wall: the enemies come down the path. */
export function battlefield(ground: Ground, seed: number): Picture {
  // Sixteen bands of 68, one every 136, reach y 2108 and so stripe the whole height.
  const stripes = Array.from({ length: 16 }, (_, i) => `M0 ${i * 136}H${WIDTH}v68H0Z`).join('');
  // The shifted seed keeps the pebbles from landing on the same points as the plants.
  const pebbles = scatter(70, seed + 1)
    .map(([x, y, size]) => dot(Math.round(x * WIDTH), Math.round(y * HEIGHT), 3 + size * 7))
    .join('');
  return {
    width: WIDTH,
    height: HEIGHT,
    layers: [
      box(0, HEIGHT, ground.earth),
      { path: stripes, fill: ['#ffffff', '#ffffff'], alpha: 0.045 },
      { path: road(170), fill: ground.path, alpha: 0.55 },
      { path: road(110), fill: ground.path, alpha: 0.9 },
      { path: pebbles, fill: ['#1b1730', '#1b1730'], alpha: 0.08 },
      ...plants(ground, seed),
      box(0, 420, ['#1b1730c8', '#1b173000']),
    ],
  };
}

/** Winds from the far end to the gate and widens on its way. */
function road(half: number): string {
  // The right edge runs down and the left one runs back up, closing a single shape. Half 110 gives
  // a road 220 wide at the top and 440 at the bottom; battlefield lays it over a fainter one of
  // 170 for a soft verge.
  const right = `C${560 + half} 620 ${700 + half} 900 ${600 + half} 1300S${430 + half * 1.6} 1900 ${540 + half * 2} ${HEIGHT}`;
  const left = `C${400 - half * 1.6} 1800 ${480 - half} 1500 ${520 - half} 1200S${470 - half} 500 ${540 - half} 0`;
  return `M${540 - half} 0H${540 + half}${right}H${540 - half * 2}${left}Z`;
}
