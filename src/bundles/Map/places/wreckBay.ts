/*
 * Paints a sandy bay with the sea on the left, a wreck in the shallows and the remains of a
 * boardwalk along the road. The waterline is a single curve moved to several offsets, which gives
 * wet sand, foam and ever deeper water. Sand marks and planks come before the water, props after
 * it, and a few ripples return over the foot of the wreck before the dusk.
 */
import { put } from '#bundles/art/pen';
import { type Place, times, trail } from '#bundles/Map/Plot';
import { pebbles, plank, ripple, starfish, tracks, tuft } from '#bundles/Map/scenery/litter';
import { palm } from '#bundles/Map/scenery/plants';
import { anchor, barrel, wreck } from '#bundles/Map/scenery/relics';
import { crag, rock } from '#bundles/Map/scenery/stones';

/**
 * Shared by both pools, so that they match.
 */
const TIDE_POOL = ['#7c7462', '#2e6070', '#437e86', '#b8e4dc70'];

export const wreckBay: Place = {
  palette: {
    ink: '#1c2840',
    leaf: '#34785c',
    wood: '#745440',
    rock: '#5c687c',
    bone: '#b0ac9c',
    steel: '#66788c',
    cloth: '#8c4c54',
    straw: '#a88c50',
    coral: '#b86858',
  },
  paint(plot) {
    plot.soil(['#58606a', '#7e7a6c', '#988a6c', '#a4926c'], '#ffe8b012', '#2c304814');
    plot.strew(ripple('#4c4448', 0.2), [...plot.onRoad(50, 1), ...plot.offRoad(90)]);
    plot.strew(ripple('#f0dca8', 0.2), [...plot.onRoad(40, 1), ...plot.offRoad(60)]);
    plot.strew(tracks('#5c5048'), plot.offRoad(16, 240));
    // What is left of a boardwalk.
    for (const y of times(38, (i) => 330 + i * 47).filter(() => plot.random() < 0.86)) {
      // Planks grow towards the bottom, from about 0.93 to 1.37. The value is passed as both scale
      // limits, which leaves no random spread between neighbours.
      const size = 0.85 + y / 4000;
      const wood = plot.random() < 0.5 ? '#7c6850' : '#72604e';
      plot.strew(
        put([0, 0, plot.random(-4, 4)], plank(wood)),
        [[plot.roadAt(y)[0] + 30 + plot.random(-12, 12), y]],
        size,
        size,
      );
    }
    // The bay is widest at the far end.
    const tide = (x: number) =>
      plot.shore(x, 30).map(([px, y]) => [px + 330 * Math.exp(-y / 520), y] as const);
    // The added width fades with y: 330 at the top, about 121 at y = 520 and 7 at y = 2000. The
    // bands go from the largest offset to the smallest, because each one has to leave a rim of the
    // last visible.
    plot.beyond(tide(200), '#3c44502c');
    plot.line(trail(tide(168)), 4, '#d8e8dc40');
    plot.beyond(tide(140), ['#3c6878', '#4e8c8c'], { outline: 11, outlineColor: '#b4ccc4' });
    plot.beyond(tide(84), ['#28506c', '#347080'], { outline: 3, outlineColor: '#8cc0bc80' });
    plot.beyond(tide(20), ['#1c3c5c', '#285a74']);
    // Takes each fourth point of the shore and picks a random x between the map's left edge and 70
    // past that point.
    plot.strew(
      ripple('#b8e4e4', 0.35),
      tide(0)
        .filter((_, i) => i % 4 === 0)
        .map(([x, y]) => [plot.random(0, x + 70), y]),
      0.4,
      0.8,
    );
    plot.pool(900, 1130, 90, TIDE_POOL);
    plot.pool(790, 640, 56, TIDE_POOL);
    plot.strew(pebbles('#7c7c80'), plot.offRoad(50, 220));
    plot.strew(starfish, [...plot.onRoad(5, 1.2), [860, 1200], [240, 1180], [300, 760]]);
    // The function runs once per tuft, so each of the 60 gets its own place on the right side.
    plot.strew(
      tuft('#4c7858', 0.6),
      times(60, () => [plot.random(930, 1080), plot.random(300, 2100)]),
    );
    plot.stand(
      [wreck, 170, 560, 1.05],
      [crag, 40, 250],
      [crag, 330, 190, 0.7],
      [crag, 780, 170],
      [crag, 900, 230, 1.2],
      [palm, 830, 330, 0.9],
      [palm, 960, 420],
      ...plot.flank([palm, rock, palm], 1065, 1150, 130),
      [rock, 60, 900, 1.2],
      [barrel, 310, 690, 0.8],
      [anchor, 235, 1400],
      [rock, 30, 1560, 1.3],
      [barrel, 990, 1290],
      [barrel, 940, 1330, 0.9],
      [palm, 1070, 1640, 1.25],
    );
    // Drawn after the props to put water in front of the hull. The row rises 8 for each 50 across,
    // which matches the wreck's tilt of 9 degrees.
    plot.strew(
      ripple('#b4ccc4', 0.9),
      times(5, (i) => [40 + i * 50, 592 - i * 8]),
      0.9,
      1.2,
    );
    plot.dusk('#161e48', '#58b8d8', 0.8);
  },
};
