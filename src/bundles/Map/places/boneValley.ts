import type { Place } from '#bundles/Map/Plot';
import { bone, pebbles, tuft } from '#bundles/Map/scenery/litter';
import { deadTree } from '#bundles/Map/scenery/plants';
import { grave, lostArms, ribs, skull, standard } from '#bundles/Map/scenery/relics';
import { crag, mesa, rock } from '#bundles/Map/scenery/stones';

export const boneValley: Place = {
  palette: {
    ink: '#2c2434',
    wood: '#5e4a48',
    rock: '#70666a',
    bone: '#b4a890',
    steel: '#84889a',
    cloth: '#84404a',
    straw: '#9a8450',
  },
  paint(plot) {
    plot.soil(['#443e48', '#5c5450', '#6e6654', '#7a7058'], '#d8c88a12', '#241c3418');
    plot.road('#a8946428', ['#3c3440', '#54463e', '#62503e'], ['#50464c', '#78664f', '#8c7658']);
    for (const side of [-1, 1]) {
      const rut = plot
        .verge(side)
        .map(([, y]) => `${Math.round(plot.roadAt(y)[0] + side * (36 + y * 0.03))} ${y}`);
      plot.line(`M${rut.join(' ')}`, 16, '#3a2c3426');
    }
    plot.strew(
      tuft('#847850'),
      [...plot.verge(-1, 4), ...plot.verge(1, 4)].filter(([, y]) => y > 600 && plot.random() < 0.2),
    );
    plot.line(plot.cracks(plot.offRoad(70)), 3.5, '#2c243450');
    plot.strew(tuft('#a89858', 0.4), plot.offRoad(170), 0.5, 1);
    plot.strew(pebbles('#6a6062'), [...plot.onRoad(22), ...plot.offRoad(50)]);
    plot.strew(bone, [...plot.onRoad(6), ...plot.offRoad(34)], 0.5, 0.9);
    plot.stand(
      ...plot.thicket([mesa, crag]),
      ...plot.flank([mesa, crag], -20, 800, 120),
      ...plot.flank([crag, mesa], 1100, 1050, 120),
      [deadTree, 190, 480],
      [grave, 900, 470, 0.8],
      [grave, 970, 540, 0.9],
      [standard, 935, 800],
      [ribs, 90, 1060],
      [skull, 100, 1190, 0.95],
      [lostArms, 985, 1130],
      [deadTree, 1040, 1390, 1.2],
      [standard, 30, 1520],
      [grave, 1000, 1560],
      [lostArms, 110, 1590, 0.9],
      [rock, 1060, 1650, 1.2],
    );
    plot.dusk('#221a38', '#7cc878');
  },
};
