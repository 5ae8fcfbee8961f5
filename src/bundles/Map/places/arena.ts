import { type Drawing, oval, type Point, pointsOf, put, star } from '#bundles/art/pen';
import { HEIGHT, type Place, polygon, type Stand, times, trail, WIDTH } from '#bundles/Map/Plot';
import { bone, mote, pebbles, tracks } from '#bundles/Map/scenery/litter';
import { brazier, lostArms, skull } from '#bundles/Map/scenery/relics';
import { beastGate, bullSkull, crownBanner, spectator } from '#bundles/Map/scenery/stands';

const FIRE = '#ff9a3c';
const SHADOW = '#2a1030';
/** The sand is an ellipse, of which the far half shows. */
const RING = { y: 1250, rx: 560, ry: 700 };
const WALL_HEIGHT = 110;
const SUN_Y = 1120;

/** A point of the ring, `out` beyond the sand's edge and `up` above the ground; turn 0 is the far end. */
const onRing = (turn: number, out: number, up = 0): Point => [
  WIDTH / 2 + (RING.rx + out) * Math.sin(turn),
  RING.y - (RING.ry + out * 0.5) * Math.cos(turn) - up,
];

const rim = (out: number, up = 0) => times(61, (i) => onRing(((i - 30) * Math.PI) / 60, out, up));
const inside = (out: number, up = 0) => polygon([[-300, HEIGHT], ...rim(out, up), [WIDTH + 300, HEIGHT]]);

const onSand = (points: readonly Point[]) =>
  polygon(points.map(([x, y]) => [WIDTH / 2 + x, SUN_Y + y * 0.62]));

const spectators: Drawing[] = times(6, spectator);

/** The sand of the Morv challenge, below stands full of people. */
export const arena: Place = {
  palette: {
    ink: '#2a1428',
    masonry: '#9a6c60',
    cloth: '#a82c44',
    gold: '#d8a040',
    straw: '#c09850',
    blue: '#46589c',
    leaf: '#4c7c54',
    plum: '#74488c',
    skin: '#c8957c',
    bone: '#d8c4a8',
    steel: '#8c88a4',
    wood: '#6c4434',
    magic: FIRE,
  },
  paint(plot) {
    plot.fill(`M0 0H${WIDTH}V${HEIGHT}H0Z`, '#3c2238');
    for (const row of [7, 6, 5, 4, 3, 2, 1]) {
      const [out, up] = [row * 46, WALL_HEIGHT + row * 34 - 44];
      const seats = times(41, (i) => onRing((i - 20 + (row % 2) / 2) * (0.086 - row * 0.0036), out, up));
      const seen = seats.filter(([x]) => x > -30 && x < WIDTH + 30);
      const kinds = seen.map(() => Math.floor(plot.random(0, spectators.length)));
      for (const [kind, drawing] of spectators.entries())
        plot.strew(
          drawing,
          seen.filter((_, i) => kinds[i] === kind),
          0.86,
          0.96,
        );
      plot.fill(inside(out, up), row % 2 ? '#5c3848' : '#523044', { outline: 2 });
    }
    plot.fill(inside(24, WALL_HEIGHT + 8), '#b48470', { outline: 4 });
    plot.fill(inside(0, WALL_HEIGHT), '#7c5054', { outline: 3 });
    const joints = times(31, (i) => trail([0, WALL_HEIGHT].map((up) => onRing((i - 15) * 0.1, 0, up))));
    plot.line(joints.join('') + trail(rim(0, WALL_HEIGHT / 2)), 3, '#5c3848');
    plot.fill(inside(0), ['#6c4444', '#7c5448', '#9c6c4c', '#94664c'], { outline: 4 });
    plot.line(trail(rim(-26)), 46, '#3c1c3830');

    const patch = () => plot.lump(plot.random(200, 880), plot.random(760, 1800), plot.random(40, 120));
    for (const color of ['#ffd8a010', '#3c1c3812']) plot.fill(times(20, patch).join(''), color);
    const circle = (r: number) => onSand(pointsOf(oval(0, 0, r)));
    plot.line(circle(400), 18, '#8c2c3c70');
    plot.line(circle(364), 5, '#e8b87850');
    plot.fill(onSand(pointsOf(star(0, 0, 320, 12, 0.62))), '#e8b8782c');
    plot.fill(circle(150), '#8c2c3c48');
    const litter = (count: number) =>
      times(count, (): Point => [plot.random(150, 930), plot.random(800, 1750)]);
    plot.strew(pebbles('#7c5448'), litter(16));
    plot.strew(tracks('#7c5044'), litter(7));
    plot.strew(bone, litter(4), 0.5, 0.7);

    plot.lay(
      [-0.98, -0.72, 0.72, 0.98].map((turn) => put([...onRing(turn, 0, WALL_HEIGHT), 0, 0.72], crownBanner)),
    );
    const fires: Point[] = [
      [230, 730],
      [850, 730],
      [60, 1240],
      [1020, 1240],
      [80, 1640],
      [1000, 1640],
    ];
    for (const [x, y] of fires) plot.haze(x, y - 50, 200, FIRE, 0.3);
    plot.stand(
      [[beastGate, bullSkull], WIDTH / 2, 590, 0.8],
      ...fires.map(([x, y]): Stand => [brazier, x, y, 0.8]),
      [lostArms, 150, 1420, 0.9],
      [skull, 950, 1450, 0.6],
      [lostArms, 930, 980, 0.7],
    );
    plot.dusk(SHADOW, FIRE, 0.7);
    for (const color of ['#ffd070', '#ff7888']) plot.strew(mote(color), litter(14), 0.4, 0.8);
  },
};
