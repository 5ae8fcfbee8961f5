/** The pictures of the challenge page and the phantom's screen. Positions are in scene points, y downwards. */
import { box, oval, type Palette, type Point } from '#bundles/art/pen';
import { looping } from '#bundles/battle/wall/motion';
import { Ui } from '#bundles/kit/Ui';
import {
  chain,
  glare,
  glowCaps,
  mawGate,
  sealCircle,
  sealPillar,
  stalagmites,
} from '#bundles/Map/scenery/depths';
import { deadTree } from '#bundles/Map/scenery/plants';
import { grave, standard } from '#bundles/Map/scenery/relics';
import { spires } from '#bundles/Map/scenery/stones';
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
import { cloud, mountains, starField } from '#bundles/scenes/props';
import { emitter, halo, placer, prop, shown } from '#bundles/scenes/staging';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * The placer and the painting of the two fixed scenes both take this height, and they must agree
 * for a prop to land on its painted spot. `shrineScene` gets its height from the caller.
 */
export const SCENE_HEIGHT = 780;

const ui = new Ui<Component>();

/**
 * Must stay a six-digit hex colour, since `cavern` appends two alpha digits to it: with `70` it is
 * about 44 per cent opaque. The same holds for `SPIRIT` in `shrineScene`.
 */
const ROSE = '#ff4fc8';
const SPIRIT = '#46f5d2';
const CAVE: Palette = { rock: '#6a58a4', crystal: '#c850e8', magic: ROSE };
const SHRINE: Palette = {
  masonry: '#7c98b4',
  rock: '#5e7894',
  steel: '#b4c4dc',
  cloth: '#d03c5c',
  straw: '#ffdc7a',
  magic: SPIRIT,
};

const motes = (color: string, spread: number): ParticleSpec => ({
  rate: 9,
  life: [1.8, 3.2],
  speed: [30, 90],
  angle: [70, 110],
  spread,
  size: [20, 6],
  colors: ['#ffffff', color],
  glow: true,
  follow: true,
});

/**
 * The first and last key are equal here and in `hover`, so the loop closes without a jump.
 */
const pulse = (seconds: number) => looping(seconds, { opacity: [150, 230, 255, 230, 150] });
const hover = (seconds: number, by: number) => looping(seconds, { y: [0, 0.7 * by, by, 0.7 * by, 0] });
const figure = (image: string, size: number) => ui.sprite(`creature/${image}`, { w: size, h: size });
/**
 * Height of a row of spikes at `x`. The squared term is 1 at each multiple of `period` and 0
 * halfway, which is also where `Math.round` moves on to the next spike's factor of 0.2 to 1, so
 * the edge has no step. With `tipOf(150, 260)` at 450, spike 3 gets 0.6 + 0.4 * sin(7.2), about
 * 0.92, and is 239 high. `x` must not be negative, because `%` keeps the sign and the term would
 * exceed 1; hence the shifts in the calls.
 */
const tipOf = (period: number, depth: number) => (x: number) =>
  depth * Math.abs(((x / period) % 1) * 2 - 1) ** 2 * (0.6 + 0.4 * Math.sin(Math.round(x / period) * 2.4));

/**
 * Painted from back to front. The far spikes rise from 500 and close at 600, and the floor, whose
 * edge stays between 516 and 540, hides their foot. The roof uses the same curve with a plus sign,
 * so its spikes hang down. Built once, when the module loads.
 */
const cavern = backdrop(0, SCENE_HEIGHT, () => [
  wash(['#170f36', '#3a1c62', '#7a2c86'], band(0, 560)),
  wash(
    ['#2a1850', '#4a2070'],
    ridge((x) => 500 - tipOf(150, 260)(x + 200), 600),
  ),
  wash(
    '#140c2e',
    ridge((x) => 36 + tipOf(108, 170)(x + 140), -10),
  ),
  wash(
    ['#4c3680', '#2c2054', '#1c1438'],
    ridge((x) => 528 + 12 * Math.sin(x / 90), SCENE_HEIGHT),
  ),
  wash([`${ROSE}70`, `${ROSE}00`], 'M600 540 L880 540 L1020 780 L440 780Z'),
  stamps(stalagmites, { rock: '#40307a' }, [
    [80, 560, 1.3],
    [250, 540, 0.8],
    [410, 548, -1],
  ]),
  stamps(mawGate, CAVE, [[740, 548, 0.98]], 1.5),
  stamps(
    spires,
    CAVE,
    [
      [452, 584, 0.95],
      [1030, 600, -1.1],
    ],
    1.3,
  ),
  stamps(
    glowCaps,
    { magic: '#46d8f5' },
    [
      [330, 580, 1],
      [110, 596, -1.1],
    ],
    1.3,
  ),
]);

export function abyssScene(): Piece[] {
  const at = placer(SCENE_HEIGHT);
  // Twenty open keys stand before the one nearly shut key, so the eye stays open for much longer
  // than it is closed.
  const blink = (seconds: number) => looping(seconds, { scaleY: [...Array<number>(20).fill(1), 0.05, 1] });
  return [
    shown(cavern),
    at([740, 440, 2.2], halo(ROSE), pulse(2.4)),
    ...[636, 844].map((x) => at([x, 228, 0.9], halo(ROSE), pulse(2.4))),
    at([130, 450, 0.7], prop(glare, { magic: '#ffd54a' }), blink(3.1)),
    at([740, 470], emitter(motes(ROSE, 150))),
    at([370, 410], figure('m_bat', 150), hover(0.9, 22)),
    at([240, 384], figure('m_bat', 96), hover(0.7, 14)),
  ];
}

/** A moonlit court with the seal at `seal`; `size` scales what stands around it. */
function shrine(height: number, [x, y]: Point, size: number): Painting {
  const roll = dice(4);
  const horizon = y - 96 * size;
  const moon: Point = [x, y - 290 * size];
  // Gives place and scale of a pillar beside the seal. `side` also signs the scale, so the left
  // and the right one face opposite ways. With the seal at [540, 1000] and size 0.8, the left
  // pillar gets x 540 - 200 = 340, y 984 and scale -0.76.
  const post = (side: number, out: number, down: number, scale: number) =>
    [x + side * out * size, y + down * size, side * scale * size] as const;
  // Later entries cover earlier ones. The sky runs 20 and the mountains 10 below the horizon,
  // because the ground's edge dips by up to 8 and would otherwise leave a gap. The filter keeps
  // only graves left of the court, whose dark rim reaches 290 * size: at x 540 and size 0.8 the
  // limit is 300, so the grave at 190 stays and the one at 300 goes.
  return [
    wash(['#0c1636', '#16446a', '#3a9c9c'], band(0, horizon + 20)),
    wash('#d8fff4', ...starField(roll, 36, [0, WIDTH], [0, horizon - 160])),
    [250, 216].map((r) => wash('#b8fff018', oval(...moon, r * size))),
    wash(['#f4ffe8', '#a8ecd8'], oval(...moon, 186 * size)),
    wash(
      '#78c8c060',
      ...[
        [-90, -70, 30],
        [96, -30, 40],
        [30, -130, 18],
      ].map(([dx, dy, r]) => oval(moon[0] + dx * size, moon[1] + dy * size, r * size)),
    ),
    stamps(cloud, { cloud: '#2c6884', belly: '#1e4c6c' }, [
      [170, horizon - 190, 0.9],
      [1020, horizon - 260, -0.8],
    ]),
    mountains(
      [
        [90, horizon - 150, 260],
        [380, horizon - 100, 240],
        [1000, horizon - 130, 260],
      ],
      horizon + 10,
      {
        rock: '#1c3c5c',
        haze: '#2e7884',
        shade: '#10244470',
        cap: '#2c5878',
      },
    ),
    wash(
      ['#20505c', '#16303e', '#101e30'],
      ridge((at) => horizon + 8 * Math.sin(at / 120), height),
    ),
    stamps(deadTree, { wood: '#22405a' }, [
      [70, horizon + 50, 1.2],
      [1030, horizon + 40, -1],
    ]),
    stamps(
      grave,
      SHRINE,
      [
        [190, y + 10, 0.9],
        [300, horizon + 40, 0.6],
      ].filter(([at]) => at < x - 300 * size) as [number, number, number][],
    ),
    wash('#1b1730', oval(x, y + 14 * size, 290 * size, 94 * size)),
    wash('#34506c', oval(x, y + 16 * size, 283 * size, 86 * size)),
    wash(['#5a7c98', '#7c9cb4'], oval(x, y, 283 * size, 78 * size)),
    wash('#1c3c54', oval(x, y, 254 * size, 66 * size)),
    stamps(
      [-1, 1].map((side) => chain([side * 226, -200], [side * 30, -110], 36)),
      SHRINE,
      [[x, y, size]],
      1.2,
    ),
    stamps(sealPillar, SHRINE, [post(-1, 250, -20, 0.95), post(1, 250, -20, 0.95)], 1.3),
  ];
}

/** The sealed land, with an empty seal for the boss. */
export function shrineScene(height: number, seal: Point, size: number): Piece[] {
  const at = placer(height);
  const [width, depth] = [520 * size, 150 * size];
  const path = sealCircle(width / 2, depth / 2, 240 * size, 0.25);
  // One path drawn twice: the wide, translucent outline must come first, so that the thin bright
  // line lies on top of its glow.
  const layers = [
    { path, outline: 7, outlineColor: `${SPIRIT}40` },
    { path, outline: 2, outlineColor: '#c8fff0' },
  ];
  // The halos use the same 250 * size as the pillars in `shrine`, so a change to one needs the
  // other.
  return [
    shown(backdrop(0, height, () => shrine(height, seal, size))),
    at(seal, shown({ width, height: depth, layers }), pulse(2)),
    ...[-1, 1].map((side) =>
      at([seal[0] + side * 250 * size, seal[1] - 312 * size, 0.7 * size], halo(SPIRIT), pulse(1.6)),
    ),
    at([seal[0], seal[1] - 60], emitter(motes(SPIRIT, 220 * size))),
  ];
}

/**
 * The dark boxes are 12 larger each way than the light ones and the dark band starts 8 higher,
 * which leaves a dark rim. The light wall comes last and covers the feet of the battlements.
 */
const battlements = backdrop(0, SCENE_HEIGHT, () => [
  wash(['#5a2c78', '#e0586c', '#ffc064'], band(0, 520)),
  wash('#fff0b0', oval(740, 380, 150)),
  stamps(cloud, { cloud: '#ffb088', belly: '#d86478' }, [
    [260, 330, 0.8],
    [980, 200, -0.7],
  ]),
  mountains(
    [
      [120, 340, 300],
      [470, 400, 260],
      [1010, 330, 300],
    ],
    540,
    {
      rock: '#6a3474',
      haze: '#c85c70',
      shade: '#3c205c70',
      cap: '#94487c',
    },
  ),
  stamps(standard, { cloth: '#3f7ff5' }, [[470, 520, -1.3]], 1.2),
  wash('#1b1730', ...times(8, (i) => box(i * 150 + 20, 510, 112, 92, 14)), band(508, SCENE_HEIGHT)),
  wash(['#c8b4d8', '#8c78b0'], ...times(8, (i) => box(i * 150 + 20, 510, 100, 80, 10))),
  wash(['#8c78b0', '#40346c'], band(516, SCENE_HEIGHT)),
]);

export function raidScene(): Piece[] {
  const at = placer(SCENE_HEIGHT);
  const hero = (outfit: string) => ui.sprite(`PropIcon/skin/sk_${outfit}`, { w: 290, h: 290 });
  // The two periods differ, so the heroes drift in and out of step instead of bobbing together.
  return [
    shown(battlements),
    at([620, 400], hero('default'), hover(1.6, 6)),
    at([860, 400], hero('baihu'), hover(1.9, 6)),
  ];
}
