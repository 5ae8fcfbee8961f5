import { type Place, times } from '#bundles/Map/Plot';
import { cobbles, mote, tuft } from '#bundles/Map/scenery/litter';
import { bush, elder, pine, toadstools } from '#bundles/Map/scenery/plants';
import { lantern } from '#bundles/Map/scenery/relics';
import { rock } from '#bundles/Map/scenery/stones';

const BOG = ['#20464a', '#173644', '#235462', '#7cd8d050'];

export const mistyForest: Place = {
  palette: {
    ink: '#10222e',
    leaf: '#245c5c',
    shrub: '#34705e',
    wood: '#4c4450',
    rock: '#587078',
    bone: '#94aca8',
    cap: '#4c60a8',
    magic: '#8cf0e0',
    lamp: '#ffd878',
  },
  paint(plot) {
    plot.soil(['#1c3844', '#244c50', '#2c5a54', '#346456'], '#78d8a012', '#0c20341c');
    plot.road('#58a07828', ['#243a44', '#31484a', '#38504a'], ['#36505a', '#4a6460', '#587060']);
    plot.strew(cobbles('#7c9488'), plot.onRoad(44), 0.8, 1.4);
    const verges = [...plot.verge(-1, 2), ...plot.verge(1, 2)];
    plot.strew(
      tuft('#2f5e55'),
      verges.filter(([, y]) => y > 500 && plot.random() < 0.4),
      0.8,
      1.4,
    );
    plot.strew(tuft('#0e2834', 0.3), plot.offRoad(240));
    plot.strew(tuft('#6cc8a0', 0.2), plot.offRoad(200));
    plot.pool(930, 1080, 120, BOG);
    plot.pool(170, 1380, 90, BOG);
    plot.stand(
      ...plot.thicket([pine, elder, pine]),
      ...plot.flank([elder, pine], -10, 1350, 170),
      ...plot.flank([pine, elder], 1090, 1050, 150),
      [lantern, 230, 640],
      [toadstools, 900, 560],
      [toadstools, 130, 900, 1.2],
      [rock, 1010, 1170],
      [lantern, 930, 1400],
      [toadstools, 1020, 1520, 1.4],
      [toadstools, 70, 1500],
      [bush, 30, 1650, 1.3],
      [bush, 1070, 1660, 1.1],
    );
    plot.dusk('#101c38', '#58d8c8');
    plot.haze(272, 560, 150, '#ffc860', 0.3);
    plot.haze(972, 1320, 150, '#ffc860', 0.3);
    for (const y of [400, 800, 1250]) {
      plot.fog(y, 130, '#a8dcdc', 0.12);
      for (const wisp of times(5, (i) => plot.lump(i * 270, y + plot.random(-60, 60), plot.random(110, 190))))
        plot.fill(wisp, '#b8e8e80e');
    }
    plot.strew(mote('#c8ffb0'), plot.offRoad(70));
  },
};
