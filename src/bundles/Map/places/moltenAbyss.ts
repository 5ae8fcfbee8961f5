/*
 * Paints a road of basalt columns between two rivers of lava. The palette names colours for the
 * props, while paint sends the ground, rivers and props to the plot as ordered calls. Each layer
 * is meant to lie on the one before, so shadows and wide glows go first and the drifting motes
 * last. Random values come from the plot itself.
 */
import { flat } from '#bundles/art/pen';
import type { Point } from '#bundles/art/points';
import { type Place, polygon, times } from '#bundles/Map/Plot';
import { mote, pebbles, ripple } from '#bundles/Map/scenery/litter';
import { skull } from '#bundles/Map/scenery/relics';
import { crag, glowingCrag, rock, spires } from '#bundles/Map/scenery/stones';

const LAVA = ['#2c1c2c', '#902c24', '#c8541f', '#f0a040'];

/**
 * Drawn around (0, 0), about 42 wide and 27 high, so that it can be strewn along the rivers.
 */
const crust = flat('#5c2428', 'M-20 -4 L-8 -14 L14 -11 L22 3 L6 13 L-14 10Z');

export const moltenAbyss: Place = {
  palette: { ink: '#1c1224', rock: '#4c3a4e', crystal: '#94343c', magic: '#f07828', bone: '#8c7470' },
  paint(plot) {
    plot.soil(['#2c1e30', '#3c2a38', '#48323c', '#50383e'], '#f0805010', '#140c241c');
    // The road is paved with columns of basalt.
    const slabs = times(
      44 * 10,
      (i): Point => [140 + (i % 10) * 84 + (Math.floor(i / 10) % 2) * 42, Math.floor(i / 10) * 50],
    ).filter(([x, y]) => {
      // Each slab draws its own limit, which frays the road's edge: within 0.8 of the half width a
      // slab stays, beyond 1.25 it goes.
      const [middle, half] = plot.roadAt(y);
      return Math.abs(x - middle) < half * plot.random(0.8, 1.25);
    });
    // A hexagon with a corner at the bottom. It is about 76 wide in a column pitch of 84, which
    // leaves a dark joint.
    const slab = ([x, y]: Point, down = 0) =>
      polygon(
        times(6, (i) => [x + 44 * Math.sin((i * Math.PI) / 3), y + down + 28 * Math.cos((i * Math.PI) / 3)]),
      );
    plot.fill(slabs.map((at) => slab(at, 6)).join(''), '#2a1a2a');
    // The colour depends on position alone, and each slab lands in exactly one group. At (434, 50)
    // the sum is 3688, which leaves 3 and then 0, so it takes the first colour.
    ['#5a444c', '#523e4a', '#624a4e'].forEach((color, i) => {
      plot.fill(
        slabs
          .filter(([x, y]) => ((x * 7 + y * 13) % 11) % 3 === i)
          .map((at) => slab(at))
          .join(''),
        color,
      );
    });
    const cracks = plot.cracks(
      times(10, (i) => [i % 2 ? 190 : 890, 480 + i * 135]),
      30,
    );
    // Both strokes share one path, so the narrow bright line stays in the middle of its glow.
    plot.line(cracks, 13, '#c8381c30');
    plot.line(cracks, 3.5, '#a84424');
    plot.strew(pebbles('#44343f'), plot.offRoad(70));
    for (const [x, side] of [
      [85, -1],
      [1000, 1],
    ]) {
      // A positive `out` moves towards the map's edge on either side. On the left, -44 gives 129
      // and 52 gives 33, so the bands nest from the wide glow to the brightest lava.
      const river = (out: number) => plot.shore(x + side * out, 36, x);
      plot.beyond(river(-44), '#e0481c18');
      plot.beyond(river(-14), '#26162a', { outline: 4, outlineColor: '#7c4038' });
      plot.beyond(river(0), '#942c22');
      plot.beyond(river(16), '#b04620');
      plot.beyond(river(52), '#c86626');
      const afloat = (every: number) =>
        river(50)
          .filter((_, i) => i % every === 0)
          .map(([px, y]): Point => [px + plot.random(-18, 30) * side, y]);
      plot.strew(ripple('#f8c050', 0.6), afloat(5), 0.3, 0.5);
      plot.strew(crust, afloat(13));
    }
    plot.pool(240, 900, 62, LAVA);
    plot.pool(850, 640, 52, LAVA);
    plot.stand(
      ...plot.thicket([glowingCrag, crag]),
      [spires, 190, 600, 0.8],
      [glowingCrag, 60, 800],
      [glowingCrag, 990, 1000, 1.1],
      [skull, 150, 1260, 0.7],
      [spires, 930, 1340, 0.8],
      [glowingCrag, 50, 1620, 1.2],
      [rock, 980, 1620, 1.3],
    );
    plot.dusk('#200c28', '#ff5020');
    plot.strew(mote('#ffa040'), [...plot.offRoad(90), ...plot.onRoad(14)], 0.5, 1);
  },
};
