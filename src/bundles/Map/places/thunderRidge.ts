/*
 * Paints a mountain road that drops into clouds on both sides, under a stormy sky. Each side gets
 * one random edge line, and the cliff faces and their cracks are derived from it so that they keep
 * fitting together. Ground and props are laid before the dusk, whereas the upper clouds and the
 * lightning come after it and keep their own colours.
 */
import { flat, puff } from '#bundles/art/pen';
import type { Point } from '#bundles/art/points';
import { type Place, times, trail } from '#bundles/Map/Plot';
import { cobbles, pebbles, tuft } from '#bundles/Map/scenery/litter';
import { deadTree } from '#bundles/Map/scenery/plants';
import { crag, menhir, rock, spires } from '#bundles/Map/scenery/stones';

/**
 * A darker, slightly larger puff lies 8 to the right and 14 down, and shows as the underside.
 */
const cloud = (slot: string) => [
  flat(`${slot}-`, puff(8, 14, 100, 46, 9, 0.2)),
  flat(slot, puff(0, 0, 96, 42, 9, 0.2)),
];

/**
 * The bolt starts at y = 0 and hangs down to y = 250, so its position is the point where it leaves
 * the cloud.
 */
const lightning = flat(
  '#c4bcf0',
  'M-8 0 L12 0 L0 52 L22 64 L6 118 L40 150 L46 196 L32 156 L2 134 L-14 176 L-4 186 L-24 250 L-14 190 L-26 180 L-6 116 L6 72 L-18 60Z',
  0.75,
);

export const thunderRidge: Place = {
  palette: { ink: '#1a1c38', wood: '#3e384c', rock: '#5c6484', crystal: '#8c8460', magic: '#d8c46c' },
  paint(plot) {
    plot.soil(['#343a5c', '#444e6c', '#505c74', '#586678'], '#a8d0c012', '#181c401a');
    plot.road('#90a0a820', ['#2c3050', '#3c405c', '#464a62'], ['#444868', '#60627c', '#727288']);
    plot.strew(cobbles('#8c8ca4'), plot.onRoad(46), 0.8, 1.4);
    plot.strew(tuft('#7ca094', 0.35), plot.offRoad(200, 120));
    plot.strew(pebbles('#606884'), plot.offRoad(60, 140));
    plot.line(plot.cracks(plot.offRoad(40, 160)), 3.5, '#1a1c3860');
    // The ridge falls away into clouds on both sides.
    for (const [x, side] of [
      [120, -1],
      [960, 1],
    ]) {
      // Adding x to the angle gives the two sides different curves. The 37 points run from y = 0
      // to y = 2160. The line is stored because a second call would draw new random offsets.
      const brink = times(37, (i): Point => [x + 26 * Math.sin(i / 3 + x) + plot.random(-20, 20), i * 60]);
      // Moves the edge outwards and down by the same amount. A point at y = 0 keeps its y, so the
      // cliff still begins at the top of the map: on the left with step 26, (120, 60) becomes (94,
      // 86).
      const below = (step: number) => brink.map(([px, y]): Point => [px + side * step, y && y + step]);
      plot.beyond(brink, '#363a5c', { outline: 6, outlineColor: '#78849c' });
      plot.beyond(below(26), '#282a4c');
      plot.beyond(below(52), '#171836');
      // These lines slope by 52, the same step as the lowest cliff face, so they run from the edge
      // to that face.
      plot.line(brink.map((top) => trail([top, [top[0] + side * 52, top[1] + 52]])).join(''), 4, '#171836');
      // Centres lie 130 to 170 outside the edge, and the paler clouds that follow lie a little
      // further out.
      plot.strew(
        cloud('#34386a'),
        times(14, (i) => [x + side * plot.random(130, 170), 120 + i * 150]),
        0.7,
        1,
      );
      plot.strew(
        cloud('#4a4e84'),
        times(7, (i) => [x + side * plot.random(150, 190), 260 + i * 290]),
        0.7,
        1,
      );
    }
    plot.stand(
      [crag, 200, 250, 1.3],
      [crag, 310, 190],
      [crag, 170, 400],
      [crag, 780, 200, 1.1],
      [crag, 880, 290, 1.4],
      [menhir, 280, 520, 0.85],
      [menhir, 850, 560, 0.85],
      [spires, 175, 780, 0.7],
      [deadTree, 915, 900],
      [menhir, 170, 1130],
      [spires, 920, 1200, 0.75],
      [rock, 165, 1450],
      [menhir, 930, 1590],
    );
    plot.dusk('#141438', '#8888ff');
    // Nine clouds, 135 apart, cover x from 0 to 1080 near the top.
    plot.strew(
      cloud('#2c2c5c'),
      times(9, (i) => [i * 135, plot.random(10, 70)]),
      1,
      1.5,
    );
    for (const [x, top] of [
      [60, 470],
      [1020, 930],
      [700, 90],
    ]) {
      plot.haze(x, top + 100, 190, '#a8a8ff', 0.3);
      plot.strew(lightning, [[x, top]], 0.9, 1.1);
      // Goes over the bolt, 20 above its start, so that the lightning seems to come out of the
      // cloud.
      plot.strew(cloud('#3c4074'), [[x, top - 20]], 0.9, 1);
    }
  },
};
