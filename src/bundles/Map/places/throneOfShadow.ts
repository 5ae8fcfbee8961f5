/*
 * Paints a throne hall whose floor is drawn in simple perspective. Positions on the floor are
 * given in tiles from the centre line and turned into map points by one helper, which tiles,
 * carpet and lozenges share, so they all widen at the same rate. The floor and its litter come
 * first, then the back wall covers whatever reaches above its foot, and windows, light and props
 * follow.
 */
import type { Point } from '#bundles/art/points';
import { HEIGHT, type Place, polygon, type Stand, times, trail, WIDTH } from '#bundles/Map/Plot';
import { bone, mote, pebbles } from '#bundles/Map/scenery/litter';
import { brazier, brokenColumn, column, throne } from '#bundles/Map/scenery/relics';
import { spires } from '#bundles/Map/scenery/stones';

/**
 * The y at which the wall ends and the first row of tiles begins.
 */
const BACK_WALL = 330;

/** A floor point `across` tiles from the centre; tiles widen towards the player. */
const floor = (across: number, y: number): Point => [WIDTH / 2 + across * (92 + y * 0.04), y];
/**
 * The square term makes rows deeper towards the bottom: row 0 is 63.2 high, row 1 is 65.6, and
 * each further row gains 2.4.
 */
const rowAt = (row: number) => BACK_WALL + row * 62 + row * row * 1.2;
/**
 * Four corners are enough, because the tile width grows linearly with y and the sides are
 * therefore straight.
 */
const strip = (from: number, to: number, top = BACK_WALL, bottom = HEIGHT) =>
  polygon([floor(from, top), floor(to, top), floor(to, bottom), floor(from, bottom)]);

/**
 * A pointed window 68 wide, with its sill at y = 280 and its tip at y = 76.
 */
const arch = (x: number) => `M${x - 34} 280V150Q${x - 34} 104 ${x} 76Q${x + 34} 104 ${x + 34} 150V280Z`;

export const throneOfShadow: Place = {
  palette: {
    ink: '#16112c',
    masonry: '#544a7c',
    cloth: '#74284c',
    straw: '#9c7c4c',
    bone: '#8c84a0',
    magic: '#b060f0',
    crystal: '#6c44a8',
  },
  paint(plot) {
    // This dark base shows between the tiles as their joints.
    plot.fill(strip(-7, 7, 0), '#241e40');
    const tiles = times(22 * 12, (i) => [(i % 12) - 6, Math.floor(i / 12)]);
    // Leaves 3 free above and below and 0.025 of a tile at each side. Row 0 therefore covers y
    // from 333 to 390.2. Callers wrap it in a function of one argument, as a bare map would pass
    // the index as the height.
    const tile = ([x, row]: number[], height = rowAt(row + 1) - rowAt(row) - 6) =>
      strip(x + 0.025, x + 0.975, rowAt(row) + 3, rowAt(row) + 3 + height);
    // Columns left of the centre are negative, so the remainder can be -1. That still counts as
    // true, and the two filters together take each tile once.
    plot.fill(
      tiles
        .filter(([x, row]) => (x + row) % 2)
        .map((at) => tile(at))
        .join(''),
      ['#363058', '#484070'],
    );
    plot.fill(
      tiles
        .filter(([x, row]) => !((x + row) % 2))
        .map((at) => tile(at))
        .join(''),
      ['#2e2850', '#3c3562'],
    );
    // A height of 5 leaves just a thin light strip along each tile's upper edge.
    plot.fill(tiles.map((at) => tile(at, 5)).join(''), '#ffffff10');
    plot.line(plot.cracks(plot.offRoad(50).filter(([, y]) => y > 400)), 3.5, '#16112c90');

    // Reaches 0.08 of a tile past the carpet on the right, as its shadow.
    plot.fill(strip(-1.38, 1.48), '#16112c60');
    plot.fill(strip(-1.4, 1.4), ['#481c40', '#68284a']);
    plot.fill(strip(-1.28, -1.2) + strip(1.2, 1.28), '#8c6c48');
    // The spacing grows with the perspective: 500, 698, 912 and on to 1928.
    for (const y of times(7, (i) => 500 + i * 190 + i * i * 8)) {
      const lozenge = (r: number) =>
        polygon([floor(0, y - r * 90), floor(r, y), floor(0, y + r * 90), floor(-r, y)]);
      plot.line(lozenge(0.7), 5, '#a07c4c48');
      plot.fill(lozenge(0.3), '#30143850');
    }
    plot.strew(pebbles('#4c4470'), plot.offRoad(50));
    plot.strew(bone, plot.offRoad(12), 0.5, 0.8);

    // Has to follow the floor, since cracks and litter may lie above the wall's foot.
    plot.fill(strip(-7, 7, 0, BACK_WALL), '#2c2550', { outline: 4 });
    plot.line(
      times(7, (i) =>
        trail([
          [0, i * 48],
          [WIDTH, i * 48],
        ]),
      ).join(''),
      3,
      '#16112c60',
    );
    const windows = [110, 290, 790, 970];
    plot.fill(windows.map(arch).join(''), '#8850d0', { outline: 9, outlineColor: '#483e74' });
    plot.line(windows.map((x) => `M${x} 78V280M${x - 34} 160h68M${x - 34} 220h68`).join(''), 6, '#2c2550');
    plot.haze(540, 230, 300, '#b040f0', 0.6);
    const fires = [
      [260, 470],
      [820, 470],
      [170, 960],
      [910, 960],
      [130, 1480],
      [950, 1480],
    ];
    for (const [x, y] of fires) plot.haze(x, y - 50, 190, '#a050f0', 0.34);
    // The columns step outwards and grow as they come nearer: the first pair stands at x = 100 and
    // 980 with scale 0.95, the last at 40 and 1040 with 1.19. The third on the right is the broken
    // one.
    plot.stand(
      [throne, 540, 420],
      ...fires.map(([x, y]): Stand => [brazier, x, y, 0.8]),
      ...[460, 780, 1180, 1660].flatMap((y, i) =>
        [-1, 1].map(
          (side): Stand => [
            i === 2 && side > 0 ? brokenColumn : column,
            540 + side * (440 + i * 20),
            y,
            0.95 + i * 0.08,
          ],
        ),
      ),
      [spires, 40, 960, 0.8],
      [spires, 1040, 1350, 0.9],
    );
    plot.dusk('#140e30', '#8030c0', 0.6);
    plot.strew(mote('#c890ff'), plot.offRoad(50), 0.5, 1);
  },
};
