/** The story's second scene: the horde under its lord, and the wizard alone on the wall. */

import { bolt } from '#bundles/art/bursts';
import type { DrawnFigure } from '#bundles/art/DrawnFigure';
import { box, form, lit, oval, wave } from '#bundles/art/pen';
import boneLord from '#bundles/creature/bosses/boneLord';
import minotaur from '#bundles/creature/bosses/minotaur';
import warchief from '#bundles/creature/bosses/warchief';
import oldWizard from '#bundles/creature/heroes/outfits/oldWizard';
import bat from '#bundles/creature/monsters/bat';
import goblin from '#bundles/creature/monsters/goblin';
import orc from '#bundles/creature/monsters/orc';
import skeleton from '#bundles/creature/monsters/skeleton';
import { backdrop, band, dice, HEIGHT, ridge, stamps, times, WIDTH, wash } from '#bundles/scenes/backdrop';
import { cloud, mountains } from '#bundles/scenes/props';
import { actor, at, drifting, emitter, halo, moved, prop, resized, strip } from '#bundles/scenes/staging';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * The three faint discs are stacked, so the glow grows in steps towards the sun: one layer at
 * radius 500, two at 400 and three at 350. The solid sun of radius 310 goes on last.
 */
const sky = backdrop(0, 1000, () => [
  wash(['#140c2c', '#3c1450', '#8c1c58', '#f04848'], band(0, 1000)),
  [520, 440, 370].map((radius) => wash('#ff406018', oval(540, 480, radius))),
  wash(['#ff9868', '#e83058'], oval(540, 480, 310)),
]);

/**
 * Starts at 560, above the sky's end at 1000, so no gap shows between the strips. The ground's
 * edge lies between 866 and 894 and covers the foot of the mountains, and a red haze fades in and
 * out across it.
 */
const plain = backdrop(560, 1600, () => [
  mountains(
    [
      [40, 580, 330],
      [1050, 600, 340],
      [270, 760, 260],
      [820, 770, 260],
    ],
    960,
    { rock: '#2c1848', haze: '#70204c', shade: '#10082860', cap: '#ff709050' },
  ),
  wash(
    ['#58204c', '#34244c', '#242c48'],
    ridge((x) => 880 + 14 * Math.sin(x / 110), 1600),
  ),
  wash(['#ff486000', '#ff486050', '#ff486000'], band(800, 1020)),
]);

/**
 * The wall runs from 1400 to the bottom of the scene and hides whatever the horde has below its
 * top.
 */
const wall = backdrop(1400, HEIGHT, () => {
  const roll = dice(2);
  const stone = { stone: '#7870a8' };
  // The seven upper stones are 120 wide and 180 apart, which leaves gaps of 60. The long ledge
  // comes after them and covers their foot. The 18 faint bricks fall into three rows of six: i = 7
  // gives column 1 and row 1, so x is 200 plus up to 70 and y is 1702.
  return [
    stamps(
      form('stone', box(0, 0, 120, 130, 12)),
      stone,
      times(7, (i) => [i * 180, 1490]),
      1.4,
    ),
    stamps(form('stone', box(0, 0, WIDTH + 80, 100, 8)), stone, [[540, 1560]], 1.4),
    wash(['#58508c', '#241e48'], band(1600, HEIGHT)),
    wash(
      '#ffffff14',
      ...times(18, (i) => box((i % 6) * 200 + roll(0, 70), 1640 + Math.floor(i / 6) * 62, 160, 44, 10)),
    ),
  ];
});

/**
 * The narrow angle, 80 to 100, keeps the stars in a column, while the fireflies of the town scene
 * spread from 30 to 150.
 */
const MAGIC: ParticleSpec = {
  rate: 12,
  life: [1, 1.8],
  speed: [60, 130],
  angle: [80, 100],
  size: [28, 4],
  colors: ['#e8fdff', '#38c8ff'],
  spread: 150,
  shape: 'star',
  glow: true,
};

/** Nearer ranks are larger and less veiled by the haze. */
const RANKS = [
  { y: 950, size: 0.5, count: 13, color: '#a05c94' },
  { y: 1040, size: 0.68, count: 10, color: '#b87cb0' },
  { y: 1170, size: 0.9, count: 8, color: '#d8a8d0' },
  { y: 1350, size: 1.15, count: 6, color: '#f4dcf0' },
];

function horde(): Piece[] {
  const roll = dice(6);
  // The figures are resized by 1.2 here, and the ranks divide their scale by 1.2 again, so a
  // rank's size is what shows.
  const kinds = [goblin, skeleton, orc].map((figure) => resized(figure, 1.2));
  // A random lead starts each figure at another point of its run, so the ranks do not move in
  // step.
  const marching = (figure: DrawnFigure, color: string) =>
    actor(figure, { clip: 'run', lead: roll(0, 3), color });
  // A figure stands in the middle of its share of the width, moved by up to 16 across and 14 down.
  // Adding rank to i shifts the kinds, so the first rank starts with a goblin and the second with
  // a skeleton.
  const ranks = RANKS.map(({ y, size, count, color }, rank) =>
    times(count, (i) =>
      at(
        [((i + 0.5) * WIDTH) / count + roll(-16, 16), y + roll(-14, 14), size / 1.2],
        marching(kinds[(i + rank) % 3], color),
      ),
    ),
  );
  // These figures are not resized, so 0.95 is their real scale.
  const captains = [
    at([170, 1100, 0.95], marching(minotaur, '#d8a8d0')),
    at([910, 1100, 0.95], marching(warchief, '#d8a8d0')),
  ];
  // The captains stand at 1100, between the second rank at 1040 and the third at 1170, and are
  // drawn in that order so that nearer figures cover farther ones.
  return [...ranks[0], ...ranks[1], ...captains, ...ranks[2], ...ranks[3]];
}

export function darkTide(): Piece[] {
  const storm = prop(cloud, { cloud: '#2c1444', belly: '#701c58' });
  const lightning = prop(lit('#ffd8f4', bolt(520, 22, 3, 6)));
  // The alpha falls from 1 to 0 within a third of a time unit and stays 0 for the rest of the 4.6
  // cycle. With a lag of 2.1 the second bolt strikes at 2.5, between two strikes of the first.
  const flash = (lag: number) =>
    moved((time) => ({ alpha: Math.max(0, 1 - ((time + lag) % 4.6) * 3), angle: 180 }), lightning);
  // x and y also serve as phases and x as the clip's lead, so bats at different places sway and
  // flap differently.
  const flying = (x: number, y: number, size: number) =>
    at(
      [x, y, size],
      moved(
        (time) => ({ x: 40 * wave(time / 6, x / 300), y: 20 * wave(time / 2.7, y / 200) }),
        actor(bat, { clip: 'run', lead: x, color: '#d8a8d0' }),
      ),
    );
  // The order is the depth. The bone lord comes before the plain, so the ground hides his lower
  // part and he seems to rise behind it. The wall covers the feet of the horde, and the halo, the
  // stars and the wizard, seen from behind, come last.
  return [
    strip(sky),
    at([130, 140], flash(0)),
    at([960, 190, -1], flash(2.1)),
    drifting([120, 170, 1.5], 12, storm),
    drifting([930, 230, -1.4], 8, storm),
    at([540, 1000], actor(resized(boneLord, 2.45), { strikesEvery: 7, color: '#b888c8' })),
    strip(plain),
    flying(130, 520, 0.7),
    flying(950, 440, 0.55),
    flying(880, 680, 0.8),
    ...horde(),
    strip(wall),
    at(
      [540, 1500, 3.4],
      moved((time) => ({ alpha: 0.75 + 0.2 * wave(time / 2.4) }), halo('#58d0ff')),
    ),
    at([540, 1560], emitter(MAGIC)),
    at([540, 1700], actor(resized(oldWizard.back, 1.9), { strikesEvery: 5 })),
  ];
}
