/*
 * Draws ice missiles that fly along +x and a pillar that drops and stands. The missiles are drawn
 * upright, laid on their side by one helper and shown through another, and both rely on the same
 * frame, so the tips line up whatever the length. Snow thins out from the lance to the sword,
 * which flies in numbers. Ice chips are defined once for the pillar's landing and for the flashes.
 */
import { both, type Drawing, flat, oval, pictureOf, put } from '#bundles/art/pen';
import { crystal } from '#bundles/battle/skills/crystal';
import {
  emitter,
  type Flashes,
  flashesOf,
  type Kit,
  type Look,
  light,
  looping,
  once,
  ribbon,
  shape,
  shockRing,
  sparks,
  wake,
} from '#bundles/battle/skills/pieces';
import { schools } from '#bundles/battle/skills/schools';
import { skillPictures } from '#bundles/battle/skills/shapes';

const { ice } = schools;

/**
 * Runs from x = -210 to 40, with the collider's centre at x = 0. flying turns this into the anchor
 * 210 / 250 = 0.84. The tips lie at 36, so only 4 units are left ahead of them.
 */
const MISSILE = { left: -210, top: -55, width: 250, height: 110 };

/** Lays an upright drawing of this length along +x, with its tip just ahead of the collider's centre. */
const missile = (length: number, ...drawing: Drawing[]) =>
  pictureOf(put([36 - length, 0, 90], drawing), { scale: 1.4, frame: MISSILE });

/**
 * A missile's first argument must equal the distance from its origin up to its tip, because the
 * quarter turn moves the tip to 36 - length + length = 36. A wrong length shifts the tip off the
 * collider.
 */
export const pictures = skillPictures({
  iceCone: () =>
    missile(
      150,
      both(put([9, -30, 152], crystal(52, 22, 0.4))),
      put([0, -10, 180], crystal(44, 26, 0.3)),
      crystal(150, 58, 0.22),
    ),
  // The main crystal starts at -104 and is 111 long, which gives the 215 passed as length. The
  // tail crystal points the other way and ends 15 behind the origin, at x = -194, still inside the
  // frame.
  iceLance: () =>
    missile(
      215,
      put([0, -110, 180], crystal(125, 24, 0.2)),
      both(put([4, -128, 146], crystal(62, 22, 0.35)), put([3, -70, 150], crystal(44, 16, 0.35))),
      put([0, -104], crystal(111, 46, 0.26)),
    ),
  iceShard: () => missile(112, both(put([4, -22, 150], crystal(36, 22, 0.4))), crystal(112, 62, 0.4)),
  // The blade starts at -44 and is 146 long, so the tip is at 190. The grip runs back from the
  // same point, and the two ovals are painted last to cover the joint.
  frostSword: () =>
    missile(
      190,
      put([0, -44, 180], crystal(46, 16, 0.8)),
      put([0, -44], crystal(146, 34, 0.78)),
      both(put([2, -42, 74], crystal(31, 16, 0.5))),
      flat(ice.edge, oval(0, -43, 10)),
      flat('#ffd54a', oval(0, -43, 7)),
    ),
  // The ground is at y = 0, 20 units above the bottom of a picture 170 high. pillar anchors at 20
  // / 170, so it stands on that line and is squashed towards it on landing.
  icePillar: () =>
    pictureOf(
      [
        flat(ice.bright, oval(0, 2, 44, 14), 0.5),
        crystal(140, 52, 0.72),
        put([-19, 4, -17], crystal(72, 26)),
        put([19, 6, 20], crystal(54, 24)),
      ],
      { scale: 1.4, frame: { left: -50, top: -150, width: 100, height: 170 } },
    ),
});

/**
 * The name must be a missile picture: size and anchor come from MISSILE, which would misplace the
 * pillar.
 */
const flying = (ui: Kit, name: string) =>
  shape(
    ui,
    `skills/${name}`,
    [MISSILE.width, MISSILE.height],
    { anchor: [-MISSILE.left / MISSILE.width, 0.5] },
    once(0.1, { scale: [0.5, 0.9, 1] }),
  );

/**
 * The last two scales are 0, so the star is gone for the final quarter of each loop: 0.1 s of the
 * cone's 0.4, 0.35 s of the pillar's 1.4.
 */
const glint = (ui: Kit, size: number, x: number, y: number, seconds: number) =>
  shape(ui, 'skills/twinkle', size, { x, y }, looping(seconds, { scale: [0, 1, 0.3, 0, 0], angle: [0, 90] }));

const snow = (ui: Kit, rate: number) =>
  emitter(ui, wake(ice, { rate, shape: 'star', spread: 30, size: [30, 8], life: [0.3, 0.55] }), { x: -70 });

export const cone: Look = (ui) => [
  light(ui, ice.body, [300, 190]),
  ...ribbon(ui, ice, 46, 0.32),
  snow(ui, 34),
  flying(ui, 'iceCone'),
  glint(ui, 80, 18, 0, 0.4),
];

/** The rifle's shot: longer and barbed, with rings streaming off it. */
export const lance: Look = (ui) => [
  light(ui, ice.bright, [380, 190]),
  ...ribbon(ui, ice, 34, 0.5),
  snow(ui, 44),
  flying(ui, 'iceLance'),
  shape(
    ui,
    'debuffs/ring',
    [40, 130],
    { color: ice.bright, glow: true },
    looping(0.2, { x: [20, -170], scale: [0.6, 1.15], opacity: [255, 220, 0] }),
  ),
];

export const shard: Look = (ui) => [...ribbon(ui, ice, 36, 0.22), snow(ui, 16), flying(ui, 'iceShard')];

/** Fifteen fly abreast, so each has few effects. */
export const sword: Look = (ui) => [...ribbon(ui, ice, 26, 0.34), snow(ui, 8), flying(ui, 'frostSword')];

/**
 * Spread into the pillar's sparks with a burst added, and passed whole to flashesOf, so both break
 * into the same chips.
 */
const chips = { shape: 'shard', glow: false, gravity: 900, size: [26, 12], life: [0.24, 0.34] } as const;

/** Drops from above and stands on the lower edge of its collider. */
export const pillar: Look = (ui) => [
  light(ui, ice.body, 170),
  ui.node(
    { y: -50 },
    shockRing(ui, ice.bright, [150, 60], 0.4),
    emitter(ui, sparks(ice, { ...chips, burst: 5 })),
  ),
  shape(
    ui,
    'skills/icePillar',
    [100, 170],
    { anchor: [0.5, 20 / 170] },
    once(0.18, { y: [220, 90, -50, -50], scaleY: [1.3, 1.3, 0.8, 1], opacity: [0, 255, 255, 255] }),
  ),
  glint(ui, 50, -8, 56, 1.4),
];

export const flashes: Flashes = { Bullet110: flashesOf(ice, chips) };
