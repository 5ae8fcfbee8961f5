/** The story's first scene: the town at dusk, with its lights on. */
import { box, oval, wave } from '#bundles/art/pen';
import {
  backdrop,
  band,
  dice,
  HEIGHT,
  ridge,
  type Stand,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { castle, cottage, mill, sails, TOWN } from '#bundles/scenes/buildings';
import { bush, cloud, farPine, mountains, pine, tufts } from '#bundles/scenes/props';
import { at, drifting, emitter, halo, moved, prop, strip } from '#bundles/scenes/staging';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * The spread comes first, so the dusk colours replace those of TOWN and its other entries stay.
 */
const DUSK = {
  ...TOWN,
  stone: '#d4b4d8',
  roof: '#5458d0',
  tile: '#d8506c',
  thatch: '#e0904c',
  plaster: '#f0c8c0',
  lamp: '#ffe860',
};

const CASTLE: Stand = [540, 1130, 0.82];
/**
 * The sails are placed from this x and y, but their scale of 0.85 is written out again in
 * eveningTown, so a new size must be changed in both places.
 */
const MILL: Stand = [950, 1230, 0.85];
/**
 * Required makes the size obligatory, because the lamps are placed by it. A negative size mirrors
 * the cottage.
 */
const COTTAGES: readonly Required<Stand>[] = [
  [120, 1240, 0.7],
  [300, 1310, 0.85],
  [770, 1320, -0.8],
  [90, 1420, 1.05],
  [960, 1450, -1.05],
];

const land = backdrop(0, HEIGHT, () => {
  const roll = dice(21);
  // A shallow curve with its top at x 540: the height is 1090 there and 1190 at x 60, since (-480
  // / 48) squared is 100.
  const hill = (x: number) => 1090 + ((x - 540) / 48) ** 2;
  const lake = (x: number) => 1490 + 14 * Math.sin(x / 140);
  // Nine bars of light at steps of 26, from 1530 to 1738, scattered around x by up to spread.
  const gleams = (x: number, spread: number) =>
    times(9, (i) => box(x + roll(-spread, spread), 1530 + i * 26, roll(40, 130) - i * 6, 7, 3));
  // Painted from back to front. The second band starts at 1118, two units inside the sky, so no
  // seam shows. The power of 1.5 gathers the stars near the top: a roll of 0.5 gives about 184
  // instead of 260. The water comes after the cottages and bushes and covers what reaches below
  // its edge, and the gleams must follow it.
  return [
    wash(['#2a2468', '#58409c', '#b85ca0', '#ff8c78', '#ffd078'], band(0, 1120)),
    wash('#5c4488', band(1118, 1300)),
    wash(
      ['#ffffff', '#ffffff10'],
      ...times(70, () => oval(roll(0, WIDTH), roll(0, 1) ** 1.5 * 520, roll(1.2, 3.2))),
    ),
    [420, 330, 250].map((radius) => wash('#ffe8a024', oval(540, 900, radius))),
    mountains(
      [
        [90, 740, 360],
        [1000, 700, 380],
        [300, 860, 260],
        [800, 880, 260],
      ],
      1140,
      { rock: '#8450a8', haze: '#f08c90', shade: '#38246c60', cap: '#ffd8d0d0' },
    ),
    stamps(
      farPine,
      { leaf: '#6c4c94' },
      times(26, (i): Stand => [i * 43, 1150 + roll(-10, 10), roll(0.5, 0.75)]),
    ),
    wash(['#6c9c64', '#3c7864', '#28545c'], ridge(hill, 1540)),
    wash('#b8d87838', ...tufts(roll, 50, 1200, 1470)),
    wash(
      ['#ffd890', '#b88c78'],
      'M505 1120 L575 1120 Q590 1260 620 1330 Q680 1430 650 1510 L420 1510 Q500 1400 490 1320 Q480 1230 505 1120Z',
    ),
    stamps(pine, { leaf: '#38706c' }, [
      [210, 1170, 0.8],
      [860, 1165, 0.75],
      [20, 1260],
      [1065, 1300],
    ]),
    castle.map((wing) => stamps(wing, DUSK, [CASTLE], 1.2)),
    stamps(mill, DUSK, [MILL]),
    COTTAGES.map((stand, i) => stamps(cottage(i % 2 ? 'tile' : 'thatch'), DUSK, [stand])),
    stamps(bush, { leaf: '#3c8064' }, [
      [400, 1160, 0.5],
      [690, 1162, 0.5],
      [290, 1470, 0.7],
      [760, 1480, 0.65],
    ]),
    wash(['#c86c98', '#4c3888', '#1b1748'], ridge(lake, HEIGHT)),
    wash('#ffe08890', ...gleams(540, 50), ...gleams(110, 30), ...gleams(950, 30)),
  ];
});

const FIREFLIES: ParticleSpec = {
  rate: 7,
  life: [1.5, 3],
  speed: [14, 44],
  angle: [30, 150],
  size: [14, 4],
  colors: ['#fff8c0', '#ffc040'],
  spread: 330,
  glow: true,
};

/**
 * Puts the moving parts over the still picture of the land: clouds, sails, lamps and fireflies.
 */
export function eveningTown(): Piece[] {
  const lamp = halo('#ffb040');
  const pink = prop(cloud, { cloud: '#e884a8', belly: '#ffb898' });
  // The first lamp belongs to the castle. The others follow their cottage: [770, 1320, -0.8] gives
  // x 749.2 and y 1283.2. The sign of the size moves the lamp to the mirrored side, while Math.abs
  // keeps it above the cottage's base.
  const lights: Stand[] = [
    [540, 1090, 1.2],
    ...COTTAGES.map(([x, y, size]): Stand => [x + 26 * size, y - 46 * Math.abs(size), 0.6]),
  ];
  // The sails sit 145 above the mill's own point and turn there. The phase i / 3 keeps
  // neighbouring lamps from flickering together.
  return [
    strip(land),
    drifting([170, 330, 0.9], 9, pink),
    drifting([900, 470, -0.75], 6, pink),
    at(
      [MILL[0], MILL[1] - 145, 0.85],
      moved((time) => ({ angle: time * 14 }), prop(sails)),
    ),
    ...lights.map((stand, i) =>
      at(
        stand,
        moved((time) => ({ alpha: 0.7 + 0.2 * wave(time / 1.7, i / 3) }), lamp),
      ),
    ),
    at([540, 1340], emitter(FIREFLIES)),
  ];
}
