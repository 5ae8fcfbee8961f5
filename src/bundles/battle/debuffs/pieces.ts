import type { DebuffPicture } from '#bundles/battle/debuffs/drawings';
import { merged } from '#bundles/battle/merged';
import { bare, type Layout } from '#bundles/kit/Layout';
import type { SpriteOptions } from '#bundles/kit/options';
import { part, type Ui } from '#bundles/kit/Ui';
import { AnimationClip } from '#engine/Asset';
import type { Component } from '#engine/Component';
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Part, Piece, Place } from '#engine/layout';
import { FrameAnimation, type MotionTrack } from '#engine/motion/FrameAnimation';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { CollisionGroup } from '#main/core/CollisionGroup';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';

export type Kit = Ui<Component>;
/** What a debuff shows, from back to front. */
export type Look = (ui: Kit) => Piece[];

export const ALL_AROUND = [0, 360] as const;

/** A square picture, optionally in motion. */
export const shape = (
  ui: Kit,
  name: DebuffPicture,
  size: number,
  options: SpriteOptions<Component> = {},
  motion?: Part,
) =>
  ui.sprite(`MorvBundle/Battle/debuffs/${name}`, { w: size, h: size, ...options, with: motion && [motion] });

export const emitter = (ui: Kit, spec: ParticleSpec, place: Place = {}) =>
  ui.node({ ...place, with: [part(Particles, { spec })] });

/** A prefab whose looks are particle groups, which the battle's effects switch hides. */
export const effectPrefab = (radius: number, ...looks: Look[]): Layout =>
  bare((ui) =>
    ui.node(
      { with: [circle(radius)] },
      ...looks.map((look, i) =>
        merged(
          ui.node(
            { name: `ParticleAnimation0${i + 1}`, active: false, with: [part(ParticleCtrl)] },
            ...look(ui),
          ),
        ),
      ),
    ),
  );

/** A prefab whose look pops up and is always shown, because the player needs to see it. */
export const signalPrefab = (radius: number, look: Look): Layout =>
  bare((ui) =>
    ui.node(
      { with: [circle(radius)] },
      merged(
        ui.node(
          { name: 'anim01', active: false, with: [part(FrameAnimation, { clips: { boom: popUp } })] },
          ...look(ui),
        ),
      ),
    ),
  );

/** A prefab that is only seen. */
export const markPrefab = (look: Look): Layout => bare((ui) => merged(ui.node({}, ...look(ui))));

const circle = (radius: number) =>
  part(CircleCollider, { group: CollisionGroup.FriendBullet, radius }, false);

const popUp = Object.assign(new AnimationClip('', 'boom'), {
  duration: 0.25,
  motion: (['scaleX', 'scaleY'] as const).map(
    (field): MotionTrack => ({
      field,
      keys: [
        [0, 0.4],
        [0.12, 1.1],
        [0.25, 1],
      ],
    }),
  ),
});
