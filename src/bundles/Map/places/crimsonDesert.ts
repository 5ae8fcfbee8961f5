import type { Point } from '#bundles/art/points';
import { type Place, polygon, times, trail } from '#bundles/Map/Plot';
import { bone, cobbles, pebbles, ripple, tuft } from '#bundles/Map/scenery/litter';
import { cactus } from '#bundles/Map/scenery/plants';
import { brokenColumn, obelisk, skull } from '#bundles/Map/scenery/relics';
import { mesa, rock } from '#bundles/Map/scenery/stones';

export const crimsonDesert: Place = {
  palette: {
    ink: '#3c1c30',
    leaf: '#587850',
    rock: '#96503f',
    masonry: '#b08464',
    bone: '#c4a88c',
    straw: '#c49848',
    coral: '#c8607c',
  },
  paint(plot) {
    plot.soil(['#68343e', '#8c4a40', '#a05c44', '#a86848'], '#ffc8800e', '#48183010');
    for (const top of times(9, (i) => 380 + i * 200)) {
      const phase = plot.random(0, 6);
      const crest = times(
        55,
        (i): Point => [i * 20, top + 46 * Math.sin(i / 7 + phase) + 12 * Math.sin(i / 3)],
      );
      const foot = crest.map(([x, y], i): Point => [x, y + 44 + 40 * Math.sin(i / 7 + phase - 2)]);
      plot.fill(polygon([...crest, ...foot.reverse()]), '#50183430');
      plot.line(trail(crest), 5, '#f0a87040');
    }
    plot.strew(ripple('#58203c', 0.2), [...plot.offRoad(130), ...plot.onRoad(40, 1)]);
    plot.strew(ripple('#f8b880', 0.18), [...plot.offRoad(80), ...plot.onRoad(30, 1)]);
    plot.strew(cobbles('#bc8c68'), plot.onRoad(34, 0.5), 1, 1.7);
    plot.strew(pebbles('#844840'), plot.offRoad(44));
    plot.strew(tuft('#c8a058', 0.45), plot.offRoad(50));
    plot.strew(bone, plot.offRoad(9), 0.5, 0.8);
    plot.stand(
      ...plot.thicket([mesa]).filter((_, i) => i % 3 !== 1),
      ...plot.flank([mesa, mesa, rock], -15, 800, 130),
      ...plot.flank([mesa, rock, mesa], 1095, 900, 130),
      [obelisk, 320, 440],
      [obelisk, 780, 440],
      [cactus, 140, 700],
      [brokenColumn, 960, 780],
      [brokenColumn, 60, 1040, 1.1],
      [cactus, 1010, 1130, 1.15],
      [skull, 110, 1300, 0.7],
      [rock, 970, 1370, 0.9],
      [cactus, 50, 1610, 1.2],
      [obelisk, 1040, 1640, 1.1],
    );
    plot.dusk('#301438', '#ff8848');
  },
};
