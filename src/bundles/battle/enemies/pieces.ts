// The parts that the enemies' effects and projectiles are made of.

import { AutoAnimation } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import { bare, type Layout } from '#bundles/kit/Layout';
import { part, type Ui } from '#bundles/kit/Ui';
import { AnimationClip } from '#engine/assets';
import type { Component } from '#engine/Component';
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Part, Piece } from '#engine/layout';
import type { MotionTrack } from '#engine/motion/FrameAnimation';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { Trail } from '#engine/motion/Trail';
import { CollisionGroup } from '#main/core/CollisionGroup';

/**
 * Degrees. A full circle, so particles leave in every direction.
 */
export const ALL_AROUND = [0, 360] as const;

export const art = (name: string): Art => `MorvBundle/Battle/enemies/${name}`;

/**
 * The offset only goes up or down, which is enough for bursts centred on the body's axis.
 */
export const emitter = (ui: Ui<Component>, spec: ParticleSpec, y = 0): Piece =>
  ui.node({ y, with: [part(Particles, { spec })] });

/** A ring that grows to this size. */
export const shockwave = (color: string, size: number, seconds: number): ParticleSpec => ({
  burst: 1,
  life: [seconds, seconds],
  speed: [0, 0],
  angle: [0, 0],
  size: [size / 5, size],
  colors: ['#ffffff', color],
  shape: 'ring',
  glow: true,
});

/** A clip that lasts until its last key. */
export function clipOf(name: string, motion: readonly MotionTrack[], loop = false): AnimationClip {
  // Takes the time of the last key in each track and keeps the latest. Keys must be in order of
  // time, and there must be at least one track with at least one key: a track without keys throws,
  // and an empty list gives minus infinity.
  const duration = Math.max(...motion.map(({ keys }) => keys[keys.length - 1][0]));
  // Makes a new clip on each call, so setting fields on it cannot affect another effect.
  return Object.assign(new AnimationClip('MorvBundle', name), { duration, loop, motion });
}

/**
 * Both axes share one list of keys, so the picture keeps its proportions at every moment.
 */
export const scaling = (keys: MotionTrack['keys'], path?: string): MotionTrack[] => [
  { path, field: 'scaleX', keys },
  { path, field: 'scaleY', keys },
];

export const playing = (defaultClip: AnimationClip): Part => part(AutoAnimation, { defaultClip });

/** An effect that snaps into place. */
export const popIn = (): Part =>
  playing(
    clipOf(
      'popIn',
      scaling([
        [0, 0.5],
        [0.08, 1.12],
        [0.16, 1],
      ]),
    ),
  );

/** A projectile that points to the right. `colors` run from its core to the end of its trail. */
export function enemyBullet(picture: string, colors: readonly string[], size = 1): Layout {
  // The start size and the spread follow `size`, while the end size stays 6, so embers of large
  // projectiles also burn down to points.
  const embers: ParticleSpec = {
    rate: 26,
    life: [0.2, 0.45],
    speed: [20, 120],
    angle: ALL_AROUND,
    size: [34 * size, 6],
    spread: 26 * size,
    colors,
    glow: true,
  };
  // The trail lies at the back and the picture in front. The halo appends two digits of alpha to
  // the second colour, '#ff7a1e' becoming '#ff7a1e90', so `colors` needs at least two entries and
  // that one must have six digits. The collider's radius is 36 at every `size`.
  return bare((ui) =>
    ui.node(
      { with: [part(CircleCollider, { group: CollisionGroup.EnemyBullet, radius: 36 })] },
      ui.node({ with: [part(Trail, { spec: { seconds: 0.25, width: 60 * size, colors, glow: true } })] }),
      emitter(ui, embers),
      ui.sprite('kit/glow', { w: 220 * size, h: 220 * size, color: `${colors[1]}90`, glow: true }),
      ui.sprite(art(picture), { w: (picture === 'hex' ? 90 : 130) * size, h: 84 * size }),
    ),
  );
}

/**
 * Ordered as `enemyBullet` expects, from the core to the end of the trail; the middle colour also
 * tints the halo.
 */
export const FLAME = ['#ffe9a0', '#ff7a1e', '#b31a08'];
export const CURSE = ['#e9ffb0', '#b25fff', '#4a1c9c'];
