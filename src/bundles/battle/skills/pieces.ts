// What the looks of skills are built from. Projectiles point along +x; sizes are diameters in points.

import { ALL_AROUND, emitter, type Kit, type Look } from '#bundles/battle/debuffs/pieces';
import { merged } from '#bundles/battle/merged';
import type { School } from '#bundles/battle/skills/schools';
import { frameNames } from '#bundles/battle/skills/shapes';
import { looping, once } from '#bundles/battle/wall/motion';
import { bare, type Layout } from '#bundles/kit/Layout';
import type { SpriteOptions } from '#bundles/kit/options';
import { part } from '#bundles/kit/Ui';
import { AudioSource } from '#engine/audio/AudioSource';
import type { Component } from '#engine/Component';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { PolygonCollider } from '#engine/contact/PolygonCollider';
import type { Part, Piece } from '#engine/layout';
import type { Point } from '#engine/Matrix';
import type { ParticleSpec } from '#engine/motion/Particles';
import { Trail } from '#engine/motion/Trail';
import { CollisionGroup } from '#main/core/CollisionGroup';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';

export { ALL_AROUND, emitter, type Kit, type Look, looping, once };

const group = CollisionGroup.FriendBullet;

export const circle = (radius: number, offsetY = 0): Part => part(CircleCollider, { group, radius, offsetY });

export const box = (width: number, height: number, offsetX = 0, offsetY = 0): Part =>
  part(BoxCollider, { group, width, height, offsetX, offsetY });

/** The corners of a convex shape. */
export function polygon(corners: readonly Point[]): Part {
  const set = (collider: PolygonCollider) => {
    collider.group = group;
    collider.setPoints(corners);
  };
  return { type: PolygonCollider, set } as unknown as Part;
}

/** A projectile's prefab. Each look becomes a hidden child of that name, which the view shows with `showLook`. */
export const bulletPrefab = (colliders: readonly Part[], looks: Readonly<Record<string, Look>>): Layout =>
  bare((ui) =>
    ui.node(
      { with: [...colliders, part(AudioSource)] },
      ...Object.entries(looks).map(([name, look]) =>
        merged(ui.node({ name, active: false, with: [part(ParticleCtrl)] }, ...look(ui))),
      ),
    ),
  );

/** A prefab for flashes and aftermaths, of which one named child shows at a time. */
export const flashPrefab = (looks: () => Readonly<Record<string, Look>>): Layout =>
  bare((ui) =>
    ui.node(
      {},
      ...Object.entries(looks()).map(([name, look]) => merged(ui.node({ name, active: false }, ...look(ui)))),
    ),
  );

type Size = number | readonly [width: number, height: number];
type Options = SpriteOptions<Component>;

/** A picture under "Battle/", such as "skills/twinkle", optionally moved by `once` or `looping`. */
export function shape(ui: Kit, path: string, size: Size, options: Options = {}, motion?: Part): Piece {
  const [w, h] = typeof size === 'number' ? [size, size] : size;
  return ui.sprite(`MorvBundle/Battle/${path}`, { w, h, ...options, with: motion && [motion] });
}

/** Shows the `frames` of a picture in turn, all of them within `seconds`. */
export function flipbook(ui: Kit, path: string, size: Size, options: Options = {}, seconds = 0.2): Piece[] {
  const names = frameNames(path);
  const STEPS_PER_FRAME = 8;
  return names.map((name, frame) => {
    const opacity = Array.from({ length: STEPS_PER_FRAME * names.length + 1 }, (_, step) => {
      const since = (step - STEPS_PER_FRAME * frame) % (STEPS_PER_FRAME * names.length);
      return since >= 0 && since <= STEPS_PER_FRAME ? 255 : 0;
    });
    return shape(ui, name, size, options, looping(seconds, { opacity }));
  });
}

/** A soft light on the surroundings. */
export const light = (ui: Kit, color: string, size: Size, motion?: Part): Piece =>
  shape(ui, 'debuffs/glow', size, { color, glow: true }, motion);

/** A light that flares up and fades. */
export const flare = (ui: Kit, color: string, size: Size, seconds = 0.3): Piece =>
  light(ui, color, size, once(seconds, { opacity: [255, 200, 80, 0] }));

/** A ring that widens to its size and fades. It doesn't glow: several on one spot would sum to white. */
export const shockRing = (ui: Kit, color: string, size: Size, seconds = 0.3): Piece =>
  shape(
    ui,
    'debuffs/ring',
    size,
    { color },
    once(seconds, { scale: [0.3, 0.75, 0.92, 0.98, 1], opacity: [255, 255, 200, 100, 0] }),
  );

/** A spiked flash: saturated around a white core. */
export function starburst(ui: Kit, { body }: School, size: number, seconds = 0.18): Piece {
  const motion = once(seconds, { scale: [0.5, 1, 0.85, 0.3], angle: [0, 24], opacity: [255, 255, 255, 0] });
  return ui.node(
    { with: [motion] },
    shape(ui, 'debuffs/flash', size, { color: body }),
    shape(ui, 'debuffs/flash', size * 0.66),
  );
}

/** A ribbon along the path: a saturated band with a glowing core. */
export const ribbon = (ui: Kit, { edge, body, bright }: School, width: number, seconds: number): Piece[] => [
  ui.node({ with: [part(Trail, { spec: { seconds, width, colors: [body, body, edge] } })] }),
  ui.node({
    with: [
      part(Trail, {
        spec: { seconds: seconds * 0.8, width: width * 0.45, colors: ['#ffffff', bright], glow: true },
      }),
    ],
  }),
];

/** Sparks that burst in all directions. */
export const sparks = ({ body, pale }: School, changes: Partial<ParticleSpec> = {}): ParticleSpec => ({
  burst: 8,
  life: [0.18, 0.32],
  speed: [320, 640],
  angle: ALL_AROUND,
  drag: 5,
  size: [20, 8],
  colors: ['#ffffff', pale, body],
  shape: 'spark',
  glow: true,
  ...changes,
});

/** Specks that a flying thing leaves behind. */
export const wake = ({ body, pale }: School, changes: Partial<ParticleSpec> = {}): ParticleSpec => ({
  rate: 36,
  life: [0.22, 0.42],
  speed: [20, 110],
  angle: ALL_AROUND,
  spread: 22,
  size: [26, 6],
  colors: ['#ffffff', pale, body],
  glow: true,
  ...changes,
});

/** A skill's flashes by child name: at the hero's staff, and on each enemy hit. They show for 0.35 s. */
export type Flashes = Readonly<Record<string, { muzzle: Look; collision: Look }>>;

/** The usual flashes in a school's colours; `specks` gives the sparks their own shape. */
export const flashesOf = (school: School, specks: Partial<ParticleSpec> = {}): Flashes[string] => ({
  muzzle: (ui) => [
    flare(ui, school.body, 260),
    shockRing(ui, school.bright, [150, 90]),
    shape(ui, 'skills/twinkle', 170, {}, once(0.22, { scale: [0.4, 1, 0.7, 0], angle: [0, 40] })),
  ],
  collision: (ui) => [
    flare(ui, school.body, 170, 0.22),
    starburst(ui, school, 120),
    emitter(ui, sparks(school, specks)),
  ],
});
