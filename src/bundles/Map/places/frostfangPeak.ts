import type { Place } from '#bundles/Map/Plot';
import { mote, pebbles, ripple, tracks } from '#bundles/Map/scenery/litter';
import { snowyPine } from '#bundles/Map/scenery/plants';
import { skull } from '#bundles/Map/scenery/relics';
import { rock, snowyCrag, spires } from '#bundles/Map/scenery/stones';

const ICE = ['#9cb0cc', '#46709c', '#5c90b4', '#c8e8f8a0'];

export const frostfangPeak: Place = {
  palette: {
    ink: '#222c54',
    leaf: '#2e5c6c',
    wood: '#544858',
    rock: '#586490',
    snow: '#a8bcdc',
    crystal: '#5a8cb8',
    bone: '#a4acc4',
  },
  paint(plot) {
    plot.soil(['#485888', '#6478a4', '#7c90b8', '#889cc0'], '#e0f0ff18', '#28347416');
    plot.road('#d8e8ff30', ['#384474', '#4c5c8c', '#586894'], ['#46548a', '#60729e', '#7080a8']);
    plot.strew(tracks('#343c6c'), plot.onRoad(16, 0.6));
    plot.strew(pebbles('#5c6890'), plot.onRoad(16, 0.9));
    plot.strew(ripple('#dcecff', 0.3), plot.offRoad(110), 0.7, 1.4);
    plot.strew(ripple('#3c4c88', 0.2), plot.offRoad(90), 0.7, 1.4);
    plot.pool(110, 1150, 120, ICE);
    plot.pool(920, 740, 90, ICE);
    plot.line(
      plot.cracks(
        [
          [110, 1140],
          [910, 735],
        ],
        18,
      ),
      2.5,
      '#d8f0ff90',
    );
    plot.stand(
      ...plot.thicket([snowyCrag, snowyPine, snowyCrag]),
      ...plot.flank([snowyPine, snowyCrag, snowyPine], 0, 1020, 110),
      ...plot.flank([snowyCrag, snowyPine, snowyPine], 1085, 1150, 110),
      [spires, 180, 540],
      [spires, 930, 520, 0.8],
      [spires, 1010, 1330, 1.2],
      [skull, 90, 1420, 0.7],
      [rock, 960, 1530],
      [spires, 30, 1620, 1.1],
      [snowyPine, 1075, 1660, 1.15],
    );
    plot.dusk('#181c50', '#58e0d0');
    plot.strew(mote('#f0f8ff'), [...plot.offRoad(110), ...plot.onRoad(30)], 0.5, 1);
  },
};
