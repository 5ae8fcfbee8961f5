/** Two towers at sunset, with the horde behind them. Positions are in scene points, y downwards. */
import { box, oval } from '#bundles/art/pen';
import { looping } from '#bundles/battle/wall/motion';
import { Ui } from '#bundles/kit/Ui';
import { brazier } from '#bundles/Map/scenery/relics';
import {
  backdrop,
  band,
  dice,
  type Painting,
  ridge,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { cloud, farPine, mountains, starField } from '#bundles/scenes/props';
import { emitter, halo, placer, shown } from '#bundles/scenes/staging';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';
import { OUTLINE } from '#engine/Picture';

/** Taller than any screen. */
const HEIGHT = 2800;
/**
 * The far hills crest around this height: the ridge swings 10 points either way, from 1080 to
 * 1100. The sky band runs down to 1110, so no gap opens between sky and hills where the crest
 * dips.
 */
const HORIZON = 1090;
/**
 * The centre of a tower's round top, in points from the top of the scene. FEET_Y turns it into an
 * offset from the middle of the scene with y upwards: 2800 / 2 - 1250 = 150.
 */
const FEET = 1250;
const WALL_TOP = 1300;
const TOWER_WIDTH = 420;

/** Where the heroes stand: above the middle of the screen, and to either side of it. */
export const FEET_Y = HEIGHT / 2 - FEET;
/**
 * Half the distance between the two towers. Multiplied by a side of -1 or 1 and added to 540, it
 * gives the centres 278 and 802.
 */
export const TOWER_X = 262;

/**
 * Shared by the brazier, its halo and the embers, so that the fire keeps one colour.
 */
const FIRE = '#ffa23c';
const STONE = ['#d0b8d8', '#907cb4'];
const SIDES = [
  { side: -1, cloth: ['#4f8ffc', '#2c54c0'] },
  { side: 1, cloth: ['#f8585c', '#b42848'] },
];

const ui = new Ui<Component>();

const embers: ParticleSpec = {
  rate: 7,
  life: [1.2, 2.4],
  speed: [60, 150],
  angle: [70, 110],
  spread: 30,
  size: [16, 4],
  colors: ['#fff0a0', FIRE],
  glow: true,
  follow: true,
};

/**
 * Lays bricks in rows from the centre of the first one. Steps of 124 by 66 around bricks of 96 by
 * 44 leave joints of 28 and 22.
 */
function bricks(left: number, top: number, columns: number, rows: number): Painting {
  // The index runs along a row before it moves down, and odd rows shift by 52 to break the joints.
  // With 3 columns, brick 4 is in row 1, column 1, at left + 176 and top + 66.
  const brick = (i: number) => {
    const [row, column] = [Math.floor(i / columns), i % columns];
    return box(left + column * 124 + (row % 2) * 52, top + row * 66, 96, 44, 10);
  };
  return wash('#ffffff16', ...times(columns * rows, brick));
}

/** A round tower with a carpet in its hero's colour. */
function tower(x: number, cloth: string[]): Painting {
  const half = TOWER_WIDTH / 2;
  // The four merlons are centred at -168, -56, 56 and 168 from the tower's middle. The outline
  // pass grows them by 12, which leaves a dark edge of 6 points on each side of the stone pass.
  const merlon = (i: number, grow: number) => box(x - 168 + 112 * i, FEET + 74, 80 + grow, 76 + grow, 12);
  // Painted from back to front. The parapet and its merlons come last because they must cover the
  // front edge of the floor, which reaches down to FEET + 63.
  return [
    wash(OUTLINE, box(x, FEET + 250, TOWER_WIDTH - 28, 420, 10), oval(x, FEET + 4, half + 7, 66)),
    wash(['#9c88bc', '#483a78'], box(x, FEET + 250, TOWER_WIDTH - 42, 406, 6)),
    bricks(x - 138, FEET + 190, 3, 4),
    wash(['#a890c0', '#e4d0e4'], oval(x, FEET + 4, half, 59)),
    wash(OUTLINE, oval(x, FEET, 156, 41)),
    wash('#ffd060', oval(x, FEET, 151, 37)),
    wash(cloth.toReversed(), oval(x, FEET, 138, 30)),
    wash(OUTLINE, box(x, FEET + 112, TOWER_WIDTH + 14, 94, 18), ...times(4, (i) => merlon(i, 12))),
    wash(STONE, box(x, FEET + 112, TOWER_WIDTH, 80, 12), ...times(4, (i) => merlon(i, 0))),
  ];
}

const distance = backdrop(0, HEIGHT, () => {
  // The stars draw from this roll before the pines do, so changing the number of stars can also
  // change the sizes of the pines.
  const roll = dice(11);
  return [
    wash(['#241650', '#241650', '#5a2c78', '#e0586c', '#ffc064'], band(0, HORIZON + 20)),
    wash('#ffe8f0', ...starField(roll, 40, [0, WIDTH], [150, 680])),
    [330, 260].map((r) => wash('#fff0b024', oval(540, 980, r))),
    wash(['#fff8d0', '#ffd070'], oval(540, 980, 190)),
    stamps(cloud, { cloud: '#ffb088', belly: '#d86478' }, [
      [130, 820, 0.9],
      [960, 760, -0.8],
    ]),
    mountains(
      [
        [70, 880, 320],
        [330, 990, 240],
        [760, 1000, 240],
        [1020, 870, 320],
      ],
      HORIZON + 20,
      { rock: '#6a3474', haze: '#c85c70', shade: '#3c205c70', cap: '#94487c' },
    ),
    stamps(
      farPine,
      { leaf: '#54286c' },
      [10, 80, 150, 930, 1000, 1070].map((x) => [x, HORIZON + 30, roll(0.6, 0.9)]),
    ),
    wash(
      ['#7a3870', '#40245c'],
      ridge((x) => HORIZON + 10 * Math.sin(x / 110), WALL_TOP + 100),
    ),
  ];
});

/**
 * Kept apart from the distance so that the horde can stand between the two layers. The towers are
 * painted after the wall and its bricks, and the brazier last, in front of the merlons.
 */
const battlements = backdrop(0, HEIGHT, () => [
  wash(OUTLINE, ...times(8, (i) => box(i * 154, WALL_TOP, 112, 92, 14)), band(WALL_TOP - 2, HEIGHT)),
  wash(STONE, ...times(8, (i) => box(i * 154, WALL_TOP, 100, 80, 10))),
  wash(['#8470ac', '#40346c', '#2a2050', '#1c1438'], band(WALL_TOP + 6, HEIGHT)),
  bricks(0, WALL_TOP + 80, 9, 22),
  SIDES.map(({ side, cloth }) => tower(540 + side * TOWER_X, cloth)),
  stamps(brazier, { masonry: STONE[0], straw: '#ffd060', magic: FIRE }, [[540, WALL_TOP + 30, 1]], 1.2),
]);

/** They wait in the dusk, so only their outlines show. */
const HORDE = [
  ['m_goblin', 440, 1130, 130],
  ['m_skeleton', 640, 1134, 130],
  ['m_goblin', 50, 1190, 150],
  ['m_skeleton', 1030, 1190, 150],
  ['m_bat', 430, 860, 110],
  ['m_bat', 660, 810, 84],
] as const;

/**
 * The order of the pieces is their depth: distance, minotaur, horde, wall, then fire. Moving the
 * wall before the horde would put the monsters in front of it.
 */
export function lobbyScene(): Piece[] {
  const at = placer(HEIGHT);
  const shadow = (image: string, size: number) =>
    ui.sprite(`creature/${image}`, { w: size, h: size, color: '#5c3070' });
  // The loops of the horde last from 0.7 for the first monster to 1.2 for the sixth, so they don't
  // bob in step. Their y values begin and end at 0, which keeps the repeat from jumping.
  return [
    shown(distance),
    at([540, 1010], shadow('m_minotaur', 360), looping(2.4, { y: [0, 8, 0] })),
    ...HORDE.map(([image, x, y, size], i) =>
      at([x, y], shadow(image, size), looping(0.7 + 0.1 * i, { y: [0, 10, 0] })),
    ),
    shown(battlements),
    at([540, WALL_TOP - 70, 1.4], halo(FIRE), looping(0.9, { opacity: [170, 255, 200, 240, 170] })),
    at([540, WALL_TOP - 80], emitter(embers)),
  ];
}
