/*
 * Draws a wedge-shaped electric net that opens from its tip, and the flash that pulses over it.
 * One set of spokes and rings shapes the web and its glow, while the exported corners describe the
 * same wedge as plain points. The pictures are registered by name and the looks fetch them as
 * 'skills/' plus that name, so both spellings must agree. Sizes and anchors in the looks repeat
 * the frames of the drawings and have to change with them.
 */
import { flat, lit, type Outline, oval, type Point, pictureOf } from '#bundles/art/pen';
import { type Crackle, crackles, polar } from '#bundles/battle/skills/crackle';
import {
  type Flashes,
  flashesOf,
  flipbook,
  type Kit,
  type Look,
  once,
  shape,
  starburst,
} from '#bundles/battle/skills/pieces';
import { schools } from '#bundles/battle/skills/schools';
import { frames, skillPictures } from '#bundles/battle/skills/shapes';

const { electric } = schools;

/** The same wedge as the aim of the dragged net. */
const LENGTH = 650;
const SPOKES = [-30, -15, 0, 15, 30];
/**
 * Gives radii 195, 325, 442, 552.5 and 650. The last share must stay 1, because web finds the
 * thick rim by comparing a radius with LENGTH.
 */
const RINGS = [0.3, 0.5, 0.68, 0.85, 1].map((share) => share * LENGTH);

const wedge: Point[] = [[0, 0], ...SPOKES.map((degrees) => polar(LENGTH, degrees))];
export const netCorners = wedge.map(([x, y]) => ({ x, y }));

/**
 * The tip lies at (0, 0), 20 units in from the left edge and halfway down, which is the point that
 * the anchor in PLACE names. The rim reaches 325 units up and down at 30 degrees, inside the 350
 * available.
 */
const frame = { left: -20, top: -350, width: 700, height: 700 };
const PLACE = { anchor: [20 / 700, 0.5] } as const;

/** The threads of one ring, from spoke to spoke. */
const ring = (radius: number, width: number, seed: number): Crackle[] =>
  SPOKES.slice(1).map((degrees, i) => ({
    from: polar(radius, SPOKES[i]),
    to: polar(radius, degrees),
    width: [width, width],
    kinks: radius > 400 ? 4 : 3,
    sway: 11,
    seed: seed + i,
  }));

function web(seed: number) {
  const spokes = SPOKES.flatMap((degrees, i) =>
    RINGS.map((radius, k): Crackle => {
      const width = Math.abs(degrees) === 30 ? 7 : 4.5;
      // Each piece starts where the one before it ended: for k = 1 it runs from 195 to 325.
      // RINGS[-1] is undefined, so the first piece starts at the tip.
      const [from, to] = [polar(RINGS[k - 1] ?? 0, degrees), polar(radius, degrees)];
      return { from, to, width: [width, width], kinks: 3, sway: 9, seed: seed + 5 * i + k };
    }),
  );
  const rings = RINGS.flatMap((radius, k) => ring(radius, radius === LENGTH ? 7 : 4.5, seed + 3 * k));
  const knots = (size: number): Outline[] =>
    RINGS.flatMap((radius) => SPOKES.map((degrees) => oval(...polar(radius, degrees), size + radius / 160)));
  return pictureOf(
    [
      flat('#3a1f78', () => wedge, 0.16),
      knots(8).map((knot) => flat(electric.body, knot)),
      crackles(electric, [...spokes, ...rings]),
      knots(4).map((knot) => flat('white', knot)),
    ],
    { scale: 0.85, frame },
  );
}

export const pictures = skillPictures({
  ...frames('web', web),
  webGlow: () =>
    pictureOf(
      lit(electric.body, () => wedge),
      { scale: 0.25, frame },
    ),
  // Crops to x from 500 to 680, the strip that holds the rim. Its middle is 590, hence the x at
  // which netPulse places it inside the scaled node, so that scaling moves it out from the tip.
  webWave: () =>
    pictureOf(crackles(electric, ring(LENGTH - 10, 18, 2)), {
      scale: 0.6,
      frame: { ...frame, left: 500, width: 180 },
    }),
});

const spreading = (ui: Kit, ...pieces: ReturnType<Look>) =>
  ui.node({ with: [once(0.15, { scaleX: [0.3, 0.85, 1.03, 1], scaleY: [0.1, 0.6, 1.05, 1] })] }, ...pieces);

/** It dims once it is spread, so that its catch and its pulses stand out. */
export const net: Look = (ui) => [
  ui.node(
    { with: [once(0.8, { opacity: [255, 255, 150] })] },
    spreading(ui, ...flipbook(ui, 'skills/web', 700, PLACE, 0.24)),
  ),
];

/** The whole net flashes, and a wave runs from its tip to its rim. */
export const netPulse: Look = (ui) => [
  shape(ui, 'skills/webGlow', 700, { ...PLACE, glow: true }, once(0.3, { opacity: [30, 60, 35, 15, 0] })),
  ui.node(
    { with: [once(0.26, { scale: [0.2, 0.6, 0.88, 1, 1], opacity: [255, 255, 255, 220, 0] })] },
    shape(ui, 'skills/webWave', [180, 700], { x: 590 }),
  ),
  starburst(ui, electric, 150, 0.25),
];

export const flashes: Flashes = { Bullet152: flashesOf(electric, { burst: 5 }) };
