import type { Place } from '#bundles/Map/Plot';
import { blossoms, cobbles, tuft } from '#bundles/Map/scenery/litter';
import { bush, oak, pine } from '#bundles/Map/scenery/plants';
import { fence, haystack } from '#bundles/Map/scenery/relics';
import { rock } from '#bundles/Map/scenery/stones';

export const greenMeadow: Place = {
  palette: {
    ink: '#14303c',
    leaf: '#2c7a60',
    shrub: '#3c8a54',
    wood: '#7a5842',
    rock: '#7d8a9c',
    straw: '#b89c54',
  },
  paint(plot) {
    plot.soil(['#27585a', '#37785a', '#468c56', '#559a55'], '#b6e86a14', '#123c4818');
    plot.road('#a8c05a30', ['#4f5150', '#7e6a50', '#94764e'], ['#66665c', '#9a845e', '#b39562']);
    plot.strew(cobbles('#c4b08a'), plot.onRoad(30));
    const verges = [...plot.verge(-1, 2), ...plot.verge(1, 2)];
    plot.strew(
      tuft('#498e57'),
      verges.filter(([, y]) => y > 520 && plot.random() < 0.36),
    );
    plot.strew(tuft('#17494a', 0.25), plot.offRoad(220), 0.5, 0.9);
    plot.strew(tuft('#b4e670', 0.24), plot.offRoad(220), 0.5, 0.9);
    for (const petals of ['#fff3d9', '#ffb0c8']) plot.strew(blossoms(petals), plot.offRoad(34));
    plot.pool(150, 960, 105, ['#2f6c50', '#275c70', '#38808c', '#9ad8d870']);
    plot.stand(
      ...plot.thicket([pine, pine, oak]),
      ...plot.flank([pine, oak, pine], -5, 880),
      ...plot.flank([oak, pine, pine], 1085, 1100),
      [bush, 130, 500, 0.9],
      [bush, 975, 660],
      [rock, 50, 1030, 0.8],
      [bush, 30, 1190, 1.2],
      [fence, 60, 1400],
      [bush, 30, 1640, 1.3],
      [haystack, 1020, 1260],
      [fence, 1030, 1330],
      [rock, 975, 1530, 0.9],
      [bush, 1060, 1640, 1.2],
    );
    plot.dusk('#1b1f48', '#a03cd0');
  },
};
