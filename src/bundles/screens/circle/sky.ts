/** The island in the night sky on which the rune circle lies. */
import { type Drawing, flat, form, line, lit, oval, put, star, wave, whole } from '#bundles/art/pen';
import { shard } from '#bundles/icons/gems';
import type { Ui } from '#bundles/kit/Ui';
import { backdrop, band, dice, HEIGHT, type Painting, stamps, times, wash } from '#bundles/scenes/backdrop';
import { starField } from '#bundles/scenes/props';
import { emitter, moved, prop, shown } from '#bundles/scenes/staging';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/** The distance of the island's surface from the top of the screen. */
export const ISLAND_Y = 470;
/**
 * Ends the painted gradient and also fills the sprite behind it, so a screen taller than the
 * painting shows no seam below.
 */
const DEEP = '#120e33';
const palette = { stone: '#9a94d6', rock: '#5a4c94', crystal: '#6fe0ff', glow: '#9ff0ff' };

/**
 * The origin is the middle of the surface, with the rock hanging below it. The rock comes first,
 * because the rim and the surface have to cover its flat upper edge.
 */
const island: Drawing = [
  form(
    'rock',
    'M-372 30 L-330 150 L-250 176 L-200 262 L-110 250 L-30 380 L60 280 L150 296 L226 184 L316 160 L372 30Z',
  ),
  flat('rock-', 'M60 280 L150 296 L226 184 L316 160 L360 60 L120 120Z'),
  line('M-250 176 L-236 130', 4),
  line('M-110 250 L-96 186', 4),
  form('stone-', whole('M0 -20 L392 0 L392 34 C380 170 110 176 0 176')),
  form('stone', oval(0, 0, 392, 142)),
  flat('stone-', oval(0, 0, 352, 124)),
  flat('#2a2260', oval(0, 0, 340, 118)),
];

/**
 * Stands on its origin, so a stamp's position is the place of its foot.
 */
const obelisk: Drawing = [
  form('stone-', 'M-44 0 L-40 -26 L40 -26 L44 0 Q0 14 -44 0Z'),
  form('stone', 'M-30 -22 L-22 -176 L0 -206 L22 -176 L30 -22 Q0 -14 -30 -22Z'),
  [-150, -108, -66].map((y, i) => lit('glow', star(0, y, i === 1 ? 15 : 9, 4, 0.4))),
];

const rock: Drawing = [
  form('rock', 'M-52 0 L-36 40 L-4 72 L30 36 L52 0Z'),
  form('stone', oval(0, 0, 54, 17)),
  put([0, -40, 6, 0.85], shard('crystal')),
];

function paintSky(): Painting {
  const roll = dice(21);
  const stars = (count: number, size: number) =>
    starField(roll, count, [0, 1080], [0, HEIGHT], [size / 2, size]);
  // Seven growing ovals, from 130 by 70 to 466 by 274, share one faint colour. They add up towards
  // the middle: alpha `0a` is about 4 per cent at the outer edge and about 24 per cent where all
  // seven overlap.
  const veil = (x: number, y: number, color: string) =>
    times(7, (i) => wash(color, oval(x, y, 130 + i * 56, 70 + i * 34)));
  // The obelisks follow the island so that they stand on it, 46 above the middle of its surface
  // and 324 to either side.
  return [
    wash(['#241a66', '#4a34a4', '#2a2078', '#1a1550', DEEP, DEEP], band(0, HEIGHT)),
    veil(170, 250, '#ff7ad80a'),
    veil(930, 420, '#5fd8ff0b'),
    veil(540, 1500, '#7a5aff08'),
    wash('#ffffff70', ...stars(150, 6)),
    wash('#fff3c8', ...stars(40, 13)),
    stamps(island, palette, [[540, ISLAND_Y]], 1.3),
    stamps(
      obelisk,
      palette,
      [
        [216, ISLAND_Y - 46],
        [864, ISLAND_Y - 46],
      ],
      1.2,
    ),
  ];
}

const motes: ParticleSpec = {
  rate: 9,
  life: [1.2, 2.2],
  speed: [70, 150],
  angle: [84, 96],
  spread: 130,
  size: [22, 6],
  colors: ['#ffffff', '#8fe0ff', '#c79bff'],
  shape: 'star',
  glow: true,
  follow: true,
};

/**
 * Returns a function of time for `moved`. `lag` shifts the phase, so pieces with the same distance
 * need not move together.
 */
export const floatingBy =
  (distance: number, lag = 0) =>
  (time: number) => ({ y: distance * wave(time / 3.4, lag) });

/** Covers the screen. */
export function sky<C>(ui: Ui<C>): Piece {
  // `y` is measured down from the top of the screen and negated for the layout, where y points up.
  // The lag comes from `x`: -466 and 474 give about -0.67 and 0.68, so the two rocks float out of
  // step.
  const drifter = (x: number, y: number, scale: number) =>
    ui.node({ x, y: -y, scale }, moved(floatingBy(12, x / 700), prop(rock, palette)));
  // The inner node has no height and is pinned to the top, which makes 0 the upper edge for its
  // children. The painting is therefore lowered by half its height, and the motes start 40 above
  // the island's surface, at 40 - 470 = -430.
  return ui.sprite(
    'kit/shade',
    { name: 'sky', color: DEEP, w: 1080, h: HEIGHT, edges: 'all' },
    ui.node(
      { w: 1080, h: 0, edges: { top: 0 } },
      ui.node({ y: -HEIGHT / 2 }, shown(backdrop(0, HEIGHT, paintSky))),
      drifter(-466, 560, 0.8),
      drifter(474, 590, 0.62),
      ui.node({ y: 40 - ISLAND_Y }, emitter(motes)),
    ),
  );
}
