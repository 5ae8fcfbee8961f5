/*
 * Draws a bolt that strikes from the sky, with an afterglow on the ground, in a normal version and
 * a heavier one. One bolt drawing and one strike look are shared, and differ by school, trunk
 * width and width of the light pillar. The strike covers the ring and the bolt itself; the
 * afterglows are separate looks for the caller to start. The heavier afterglow wraps the normal
 * one between its own flare and starburst.
 */
import { centred } from '#bundles/art/bursts';
import { pictureOf } from '#bundles/art/pen';
import { type Crackle, crackles, spineOf, spokes } from '#bundles/battle/skills/crackle';
import {
  emitter,
  type Flashes,
  flare,
  flashesOf,
  flipbook,
  type Look,
  light,
  once,
  shape,
  shockRing,
  sparks,
  starburst,
} from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { frames, skillPictures } from '#bundles/battle/skills/shapes';

const { electric } = schools;
const judgment: School = { edge: '#4a1fb0', body: '#9a5cff', bright: '#ffe83c', pale: '#f0e2ff' };

/**
 * Drawing and flipbook both use this height, so the bolt is shown at the size it was drawn.
 */
const HEIGHT = 1000;
/**
 * Must hold the branches: the furthest aims at x = 145, and half the width is 170.
 */
const WIDTH = 340;

/** A trunk that widens from the sky to the ground at the origin, with branches. */
function skyBolt(school: School, width: number, seed: number) {
  const trunk: Crackle = { from: [0, -HEIGHT], to: [0, 0], width: [3, width], kinks: 11, sway: 52, seed };
  const corners = spineOf(trunk);
  // The four corners are indices into the spine of a trunk with 11 kinks; fewer kinks could leave
  // an index without a point. None is near the sky end, where the trunk is thinnest.
  const branches = [3, 6, 7, 8].map((corner): Crackle => {
    const [x, y] = corners[corner];
    // Branches lean to the side their corner is on. Corner 3 reaches 120 from the axis and corner
    // 8 reaches 145, both ending 190 lower than they start.
    const to = [Math.sign(x) * (105 + 5 * corner), y + 190] as const;
    // Thicker further down, like the trunk: with width 40, corner 3 starts at 6 and corner 8 at
    // 16.
    return { from: [x, y], to, width: [(width * corner) / 20, 1], kinks: 4, sway: 18, seed: seed + corner };
  });
  // The bottom edge is y = 0, the point of impact, so strike anchors the flipbook at [0.5, 0] and
  // the bolt stands on its node.
  const frame = { left: -WIDTH / 2, top: -HEIGHT, width: WIDTH, height: HEIGHT };
  return pictureOf(crackles(school, [trunk, ...branches]), { scale: 0.8, frame });
}

export const pictures = skillPictures({
  ...frames('skyBolt', (seed) => skyBolt(electric, 40, seed)),
  ...frames('judgmentBolt', (seed) => skyBolt(judgment, 66, seed)),
  groundArcs: () => centred(104, 1.5, crackles(electric, spokes(9, 14, 100, 9, 3))),
});

/** A ring closes on the circle of radius 90 for 0.1 s, then the bolt falls. */
const strike =
  (bolt: string, school: School, pillar: number): Look =>
  (ui) => [
    shape(
      ui,
      'debuffs/ring',
      190,
      { color: school.bright, glow: true },
      once(0.3, { scale: [1.7, 1, 1, 1], opacity: [60, 255, 255, 0] }),
    ),
    ui.node(
      {
        with: [
          once(0.32, {
            opacity: [0, 70, 255, 255, 255, 255, 255, 170, 0],
            scaleX: [0.2, 0.3, 1.2, 1, 1, 1, 0.9, 0.7, 0.4],
          }),
        ],
      },
      ui.node({ y: 300 }, light(ui, school.body, [pillar, 1000])),
      ...flipbook(ui, bolt, [WIDTH, HEIGHT], { anchor: [0.5, 0] }, 0.18),
      light(ui, school.bright, 280),
      shape(ui, 'debuffs/flash', [200, 140], { color: school.bright }),
      shape(ui, 'debuffs/flash', [140, 96]),
    ),
  ];

/**
 * The bolt's nine opacity steps are 0.04 s apart, so it is faint at 0.04 s and full at 0.08 s,
 * just before the ring has closed.
 */
export const stroke = strike('skills/skyBolt', electric, 240);
export const thunderOfJudgment = strike('skills/judgmentBolt', judgment, 420);

/** Arcs crawl over the ground, and sparks fly up. */
export const strokeAfterglow: Look = (ui) => [
  shape(
    ui,
    'skills/groundArcs',
    200,
    {},
    once(0.5, { scale: [0.5, 1, 1, 1.02, 1.04, 1.05], opacity: [255, 255, 150, 230, 100, 0] }),
  ),
  emitter(ui, sparks(electric, { burst: 14, angle: [20, 160], life: [0.3, 0.5], gravity: 1100, drag: 2 })),
];

/**
 * The ground arcs and sparks keep the electric colours here too, since they come from
 * strokeAfterglow unchanged.
 */
export const judgmentAfterglow: Look = (ui) => [
  flare(ui, judgment.body, 520, 0.45),
  shockRing(ui, judgment.body, [340, 230], 0.45),
  ...strokeAfterglow(ui),
  starburst(ui, judgment, 260, 0.25),
];

export const flashes: Flashes = { Bullet115: flashesOf(electric) };
