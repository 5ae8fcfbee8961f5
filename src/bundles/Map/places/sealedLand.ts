/*
 * Paints a round stone court with a glowing seal, a paved path below it and chained pillars around
 * it. The court, its joints and the seal share one centre and one squash of 0.62, which makes them
 * lie in the same plane. Braziers are listed once and used twice, for their light on the ground
 * and for the props themselves. Chains are laid after the pillars they join, and the dusk and
 * motes close the picture.
 */
import { oval, pointsOf } from '#bundles/art/pen';
import { type Place, polygon, type Stand, times, trail, WIDTH } from '#bundles/Map/Plot';
import { chain, sealCircle, sealPillar } from '#bundles/Map/scenery/depths';
import { mote, pebbles, tuft } from '#bundles/Map/scenery/litter';
import { deadTree } from '#bundles/Map/scenery/plants';
import { brazier, brokenColumn, grave } from '#bundles/Map/scenery/relics';

/**
 * Must stay a six-digit hex colour, because two digits of alpha are appended to it for the seal's
 * strokes.
 */
const SPIRIT = '#38e0c0';
const SEAL_Y = 800;

/**
 * The height is 0.62 of the width, so a radius of 486 reaches about 301 above and below the
 * centre.
 */
const disc = (y: number, r: number) => polygon(pointsOf(oval(540, y, r, r * 0.62)));

/** The round court in which the phantom bosses are bound. */
export const sealedLand: Place = {
  palette: {
    ink: '#0e1626',
    masonry: '#4a6076',
    rock: '#44566c',
    wood: '#2c3c50',
    steel: '#74869e',
    cloth: '#84304c',
    straw: '#b0985c',
    magic: SPIRIT,
  },
  paint(plot) {
    plot.soil(['#12202e', '#1c3440', '#223c46', '#264048'], '#80ffe00c', '#08101c24');
    plot.strew(tuft('#2e565a'), plot.offRoad(110));
    for (let row = 0; row < 14; row++) {
      for (const i of [-1.5, -0.5, 0.5]) {
        // Odd rows shift by 24, and the -12 spreads that shift evenly around x = 540: a row starts
        // at 303 or at 327.
        const [left, top] = [540 + i * 150 + (row % 2) * 24 - 12, 1060 + row * 80];
        // The stone is 140 by 66 in a cell of 150 by 80, so the soil shows as joints.
        const slab = (down: number) => `M${left + 5} ${top + down}h140v66h-140Z`;
        plot.fill(slab(7), '#182a38');
        plot.fill(slab(0), plot.random() < 0.5 ? '#38505e' : '#324856');
      }
    }
    // The same disc 26 lower shows below the court as the thickness of its edge.
    plot.fill(disc(SEAL_Y + 26, 486), '#142230', { outline: 4 });
    plot.fill(disc(SEAL_Y, 486), '#3a5262', { outline: 4 });
    // The step 0.2244 is a full turn divided by 28. For i = 7 the joint runs from x = 970 to x =
    // 1026 at the centre's height.
    const joint = (i: number) =>
      trail(
        [430, 486].map((r) => [540 + r * Math.sin(i * 0.2244), SEAL_Y + 0.62 * r * Math.cos(i * 0.2244)]),
      );
    plot.line(times(28, joint).join(''), 4, '#182a38');
    plot.fill(disc(SEAL_Y, 430), ['#1c3040', '#2a4252'], { outline: 3, outlineColor: '#182a38' });
    plot.haze(540, SEAL_Y, 420, SPIRIT, 0.22);
    // A radius of 400 keeps the seal inside the inner disc of 430.
    const seal = sealCircle(540, SEAL_Y, 400, 0.62);
    plot.line(seal, 16, `${SPIRIT}1c`);
    plot.line(seal, 4.5, `${SPIRIT}90`);
    plot.line(
      plot.cracks(
        times(5, (i) => [330 + i * 110, 640 + (i % 2) * 300]),
        34,
      ),
      4,
      '#0e1626a0',
    );
    plot.strew(
      pebbles('#34485a'),
      plot.offRoad(40).filter(([, y]) => y > 1100),
    );

    const fires = [
      [215, 1240],
      [865, 1240],
      [190, 1620],
      [890, 1620],
    ];
    // The light is centred 50 above the brazier's base, nearer to its flame.
    for (const [x, y] of fires) plot.haze(x, y - 50, 190, SPIRIT, 0.26);
    plot.fog(0, 560, '#0a1220', 0.9);
    plot.stand(
      ...plot.thicket([deadTree]),
      ...[
        [350, 510, 0.8],
        [730, 510, 0.8],
        [84, 720, 1],
        [996, 720, 1],
      ].map(([x, y, scale]): Stand => [sealPillar, x, y, scale]),
      ...fires.map(([x, y]): Stand => [brazier, x, y, 0.8]),
      [brokenColumn, 70, 1100],
      [brokenColumn, 1010, 1130, 0.9],
      [grave, 70, 1400],
      [grave, 1000, 1460, 1.1],
    );
    // The ends meet the steel bands of the pillars. A band sits 186 above the base, so at scale
    // 0.8 and y = 510 it is near 361. Moving or scaling a pillar means moving its chain ends too.
    plot.lay([
      chain([120, 534], [320, 362], 50),
      chain([380, 362], [700, 362], 60),
      chain([760, 362], [WIDTH - 120, 534], 50),
    ]);
    plot.dusk('#0a1220', SPIRIT, 0.4);
    plot.strew(mote('#90ffe8'), [...plot.offRoad(70), ...plot.onRoad(12)], 0.5, 1);
  },
};
