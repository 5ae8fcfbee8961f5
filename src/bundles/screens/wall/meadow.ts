/** The land behind and before the wall on its page. Positions are relative to the middle of the upper edge. */
import { type Outline, oval, wave } from '#bundles/art/pen';
import type { Ui } from '#bundles/kit/Ui';
import { backdrop, band, dice, type Painting, ridge, stamps, times, wash } from '#bundles/scenes/backdrop';
import { bush, cloud, farPine, flag, mountains, tufts } from '#bundles/scenes/props';
import { flipBook, moved, prop, shown } from '#bundles/scenes/staging';
import type { Piece } from '#engine/layout';

/**
 * Height of the painted landscape. The page frame derives the top of the rack from it, so a change
 * here moves the beam, the headings and the rack as well.
 */
export const MEADOW_HEIGHT = 900;
/** Where the wall stands. */
export const WALL_FOOT = 846;

/**
 * Widens from 140 units at the wall to 280 at the lower edge, around x = 540. It starts 4 above
 * the foot, so that no strip of grass parts it from the wall.
 */
const road: Outline = `M470 ${WALL_FOOT - 4} L610 ${WALL_FOOT - 4} L680 ${MEADOW_HEIGHT} L400 ${MEADOW_HEIGHT}Z`;

/**
 * Listed from the far sky to the near grass, as later washes cover earlier ones: the meadow hides
 * the feet of the pines, and the road lies over the meadow.
 */
function paint(): Painting {
  const roll = dice(6);
  const peaks = [
    [250, 350, 330],
    [860, 320, 380],
    [560, 430, 300],
  ] as const;
  return [
    wash(['#2f56c8', '#5aa8f5', '#cdefff', '#ffe9c0'], band(0, 760)),
    wash('#fff6c830', oval(720, 330, 130), oval(720, 330, 96)),
    wash('#fff6d8', oval(720, 330, 62)),
    mountains(peaks, 700, { rock: '#7c8ad8', haze: '#b8d4f5', shade: '#4a54b070', cap: '#f4f8ff' }),
    stamps(
      farPine,
      { leaf: '#4a9a8a' },
      times(22, (i) => [i * 52, roll(610, 650), roll(0.6, 0.85)]),
    ),
    wash(
      ['#7fcf5a', '#4a9f48'],
      ridge((x) => 760 + 8 * wave(x / 500), MEADOW_HEIGHT),
    ),
    wash(['#e8c88a', '#c99a5a'], road),
    wash('#1b173038', band(WALL_FOOT - 10, WALL_FOOT + 16)),
    wash('#3a8a40', ...tufts(roll, 26, WALL_FOOT + 30, MEADOW_HEIGHT)),
  ];
}

/**
 * Runs x from -750 to 750 and then starts over, well outside a page 1080 wide. Speed follows
 * scale, so small clouds seem farther off: 0.8 moves 11.2 units per unit of time, 0.44 about 6.2.
 */
function driftingCloud(start: number, y: number, scale: number): Piece {
  const drift = (time: number) => ({
    x: ((start + time * 14 * scale) % 1500) - 750,
    y,
    sx: scale,
    sy: scale,
  });
  return moved(drift, prop(cloud, { cloud: '#ffffff', belly: '#cfe2fb' }));
}

/**
 * In a painting y grows downwards, but for nodes it grows upwards. The painting is therefore
 * centred half its height below the origin, which puts its upper edge at 0.
 */
export function meadow<C>(ui: Ui<C>): Piece {
  const flags = flipBook(flag, 1.3, { cloth: '#f0454f' });
  return ui.node(
    { name: 'meadow' },
    ui.node({ y: -MEADOW_HEIGHT / 2 }, shown(backdrop(0, MEADOW_HEIGHT, paint))),
    driftingCloud(460, 330, 0.6),
    driftingCloud(1060, 420, 0.44),
    driftingCloud(60, 230, 0.8),
    ...[-250, 200].map((x, i) => ui.node({ x, y: -560, scale: 1.25 }, flags(i * 0.4))),
  );
}

/**
 * Kept apart from `meadow` because the page puts the wall between the two. The outer bushes, at i
 * = 0 and 3, get 0.8 and the inner ones 0.55.
 */
export const bushes = <C>(ui: Ui<C>): Piece[] =>
  [-510, -330, 350, 520].map((x, i) =>
    ui.node({ x, y: -WALL_FOOT - 22, scale: i % 3 ? 0.55 : 0.8 }, prop(bush, { leaf: '#52b84e' })),
  );
