/** The arena behind the Morv challenge's screen. Positions are in scene points, y downwards. */
import { bend, box, oval, type Palette, star } from '#bundles/art/pen';
import { looping } from '#bundles/battle/wall/motion';
import { brazier } from '#bundles/Map/scenery/relics';
import { beastGate, bunting, crownBanner, spectator } from '#bundles/Map/scenery/stands';
import {
  backdrop,
  band,
  dice,
  type Painting,
  ridge,
  type Stand,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { cloud, flag } from '#bundles/scenes/props';
import { emitter, flipBook, halo, placer, shown } from '#bundles/scenes/staging';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';
import { OUTLINE } from '#engine/Picture';

/** Taller than any screen. */
const HEIGHT = 2800;
/**
 * The rings are curved, so this and `WALL_FOOT` hold at the middle only. `curve` adds 70 at both
 * sides: the wall's top runs from 960 down to 1030.
 */
const WALL_TOP = 960;
const WALL_FOOT = 1090;
/**
 * Also the middle of the ring on the sand, so boss and ring move together. `FEET_Y` comes out as
 * 1400 - 1220 = 180.
 */
const FEET = 1220;

/** Where the boss stands, above the middle of the screen. */
export const FEET_Y = HEIGHT / 2 - FEET;

const FIRE = '#ffa23c';
const COLORS: Palette = {
  masonry: '#e0a078',
  cloth: '#e03c50',
  straw: '#ffd060',
  blue: '#4a78e8',
  leaf: '#58b058',
  plum: '#9c58d0',
  skin: '#ffc8a0',
  magic: FIRE,
};

const confetti = (color: string): ParticleSpec => ({
  rate: 3,
  life: [3, 5],
  speed: [70, 130],
  angle: [255, 285],
  spread: 420,
  size: [22, 14],
  colors: [color, color],
  shape: 'star',
  follow: true,
});

/** The rings of the arena come closer towards the sides. */
const curve = (y: number) => (x: number) => y + 70 * ((2 * x) / WIDTH - 1) ** 2;
/**
 * Paints the outline colour 4 points higher than the fill, which leaves a thin line along the
 * upper edge. Both reach down to `bottom`, so a course covers what was painted there before it.
 */
const course = (y: number, colors: string | string[], bottom = 1300): Painting => [
  wash(OUTLINE, ridge(curve(y - 4), bottom)),
  wash(colors, ridge(curve(y), bottom)),
];

/**
 * Seats 21 spectators 54 points apart and shifts odd rows by half a seat: seat 2 of row 1 is at
 * 108 + 27 = 135, give or take 6. Their feet follow the row's curve, and the scale grows from 0.9
 * in row 0 to 1.05 in row 3.
 */
function crowd(y: number, row: number): Painting {
  const roll = dice(row + 3);
  const seats = times(21, (i) => i * 54 + (row % 2) * 27 + roll(-6, 6)).map((x) => ({
    kind: Math.floor(roll(0, 12)),
    stand: [x, curve(y)(x) + roll(-4, 2), 0.9 + row * 0.05] as Stand,
  }));
  // One `stamps` call repeats one drawing, so the seats are grouped by kind. The 12 must match the
  // range rolled for `kind`, or some seats would stay empty.
  return times(12, (n) =>
    stamps(
      spectator(n),
      COLORS,
      seats.filter(({ kind }) => kind === n).map(({ stand }) => stand),
      0.8,
    ),
  );
}

/**
 * Painted from back to front: sky, stands, wall, sand, then the props. Each crowd is followed by a
 * course 2 points below its own line, which hides whatever of the spectators hangs lower. Changing
 * the order would bury the crowd or lay it over the wall.
 */
const arena = backdrop(0, HEIGHT, () => [
  wash(['#3c1c64', '#5c2474', '#c8407c', '#ff9c5c'], band(0, 760)),
  stamps(cloud, { cloud: '#f07888', belly: '#b04480' }, [
    [150, 470, 1],
    [930, 400, -0.9],
  ]),
  course(574, '#f0b088'),
  course(596, ['#b86868', '#6c3c60']),
  wash('#48244c', ...times(13, (i) => box(i * 90, curve(676)(i * 90), 50, 104, 25))),
  [760, 826, 892, 958].map((y, row) => [crowd(y, row), course(y + 2, row % 2 ? '#8c4c60' : '#9c5864')]),
  wash('#5c24745c', ridge(curve(600), 1100)),
  course(WALL_TOP, '#ffd0a0'),
  course(WALL_TOP + 22, ['#cc8868', '#a46060']),
  wash('#8c4c5880', ...times(13, (i) => box(i * 90, curve(1036)(i * 90), 4, 108))),
  course(WALL_FOOT, ['#d89060', '#f0b878', '#e0a068'], 1560),
  wash('#c8385080', oval(540, FEET, 380, 86)),
  wash('#f4c488', oval(540, FEET, 356, 76)),
  wash(
    '#d8884870',
    bend(star(0, 0, 330, 12, 0.62), ([x, y]) => [540 + x, FEET + y * 0.21]),
  ),
  stamps(crownBanner, COLORS, [
    [60, 1030, 0.8],
    [1020, 1030, 0.8],
  ]),
  stamps(beastGate, { ...COLORS, masonry: '#a86470' }, [[540, WALL_FOOT + 22, 1.12]], 1.2),
  stamps(
    brazier,
    { ...COLORS, masonry: '#8c6c94' },
    [
      [170, 1215, 1.05],
      [910, 1215, -1.05],
    ],
    1.2,
  ),
  stamps([bunting([-20, 640], [276, 700], 40), bunting([804, 700], [1100, 640], 40)], COLORS, [[0, 0]]),
  wash(['#3c183c00', '#3c183c'], band(1290, 1520)),
  wash(['#3c183c', '#22122e'], band(1518, HEIGHT)),
]);

/**
 * The still arena comes first and the moving parts lie on it. Their positions repeat numbers from
 * the painting: the fire halos sit at 170 and 910, straight above the two braziers.
 */
export function arenaScene(): Piece[] {
  const at = placer(HEIGHT);
  const pennant = flipBook(flag, 1.1, COLORS);
  // Begins and ends at 170, so the loop has no jump. The fires get different periods, 0.9 and 1.1
  // seconds, to keep them from pulsing in step.
  const flicker = (seconds: number) => looping(seconds, { opacity: [170, 255, 200, 240, 170] });
  return [
    shown(arena),
    at([540, 980, 4], halo('#ffd070')),
    at([276, 662], pennant()),
    at([804, 662], pennant(0.4)),
    at([170, 1110, 1.3], halo(FIRE), flicker(0.9)),
    at([910, 1110, 1.3], halo(FIRE), flicker(1.1)),
    ...['#ffe060', '#ff90b0'].map((color) => at([540, 620], emitter(confetti(color)))),
  ];
}
