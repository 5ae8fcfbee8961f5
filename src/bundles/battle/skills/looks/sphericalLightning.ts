/*
 * Draws a ball of lightning and builds its looks: the ball itself, a ring that closes in, and the
 * final burst. The ball is layered from a still globe, which only pulses, and three plasma frames,
 * which flicker while their node turns once in 2 s. Both pictures are shown at their drawn size,
 * so the arcs at radius 92 stay on the globe's rim.
 */
import { centred, hoop } from '#bundles/art/bursts';
import { flat, lit, oval } from '#bundles/art/pen';
import { type Crackle, crackles, polar, spokes } from '#bundles/battle/skills/crackle';
import {
  emitter,
  type Flashes,
  flare,
  flashesOf,
  flipbook,
  type Look,
  light,
  looping,
  once,
  shape,
  shockRing,
  sparks,
  starburst,
  wake,
} from '#bundles/battle/skills/pieces';
import { schools } from '#bundles/battle/skills/schools';
import { frames, skillPictures } from '#bundles/battle/skills/shapes';

const { electric } = schools;

/** Arcs that crawl over the ball's surface. */
const surfaceArcs = (seed: number): Crackle[] =>
  [0, 1, 2].flatMap((arc) =>
    [0, 1].map((piece): Crackle => {
      // Three arcs, 120 degrees apart, of two 36 degree pieces each. The seeds 1, 8 and 15 shift
      // the set by 259 degrees per frame, which looks like 19 as the set repeats every 120.
      const degrees = 37 * seed + 120 * arc + 36 * piece;
      // The pieces are both 7 wide where they meet and taper to 1 at the arc's ends.
      const width = piece ? ([7, 1] as const) : ([1, 7] as const);
      return {
        from: polar(92, degrees),
        to: polar(92, degrees + 36),
        width,
        kinks: 3,
        sway: 13,
        seed: seed + arc,
      };
    }),
  );

export const pictures = skillPictures({
  globe: () =>
    centred(
      104,
      1.4,
      flat('#3a14a0', oval(0, 0, 86), 0.62),
      flat(electric.body, hoop(86, 10), 0.4),
      lit(electric.body, hoop(88, 7)),
      flat(electric.pale, hoop(86, 3)),
    ),
  ...frames('plasma', (seed) =>
    centred(
      116,
      1.4,
      lit(electric.body, oval(0, 0, 42)),
      crackles(electric, [...spokes(7, 20, 92, 11, seed), ...surfaceArcs(seed)]),
      flat(electric.bright, oval(0, 0, 36)),
      lit('white', oval(0, 0, 27)),
    ),
  ),
});

/** A globe of radius 90 with lightning between its core and its skin. */
export const ball: Look = (ui) => [
  light(ui, electric.edge, 320, looping(0.3, { opacity: [170, 110, 170] })),
  emitter(ui, wake(electric, { shape: 'spark', spread: 70, size: [22, 8], life: [0.3, 0.55] })),
  ui.node(
    { with: [once(0.24, { scale: [0.1, 0.8, 1.15, 1] })] },
    shape(ui, 'skills/globe', 208, {}, looping(0.5, { scaleX: [1, 1.04, 1], scaleY: [1.04, 1, 1.04] })),
    ui.node({ with: [looping(2, { angle: [0, 360] })] }, ...flipbook(ui, 'skills/plasma', 232, {}, 0.18)),
  ),
  shockRing(ui, electric.body, 270, 0.3),
];

/**
 * The ring shrinks from 340 to 200 points while it fades in, so it seems to pull inwards. Each
 * round starts at opacity 0, which hides the jump back to full width.
 */
export const magnetism: Look = (ui) => [
  shape(
    ui,
    'debuffs/ring',
    200,
    { color: electric.bright },
    looping(0.5, { scale: [1.7, 1.45, 1], opacity: [0, 110, 170] }),
  ),
];

/**
 * One plasma frame is enough here: `flipbook` uses opacity to switch frames, and this fade needs
 * it.
 */
export const ballBurst: Look = (ui) => [
  flare(ui, electric.body, 420, 0.4),
  shockRing(ui, electric.bright, 280, 0.35),
  shape(ui, 'skills/plasma0', 232, {}, once(0.3, { scale: [1, 1.3, 1.4], opacity: [255, 160, 0] })),
  starburst(ui, electric, 220, 0.22),
  emitter(ui, sparks(electric, { burst: 18, life: [0.25, 0.45], speed: [500, 900] })),
];

export const flashes: Flashes = { Bullet164: flashesOf(electric) };
