/*
 * Builds the shared pieces of the traps' looks: picture paths, particle emitters, a trigger
 * circle, a landing, a waiting ring and a whole explosion. The pictures are sized from
 * `LOOK_RADIUS`, so a look for another radius has to be scaled by its user. The motions come from
 * `once` and `looping`, which start over whenever their node is shown, so a pooled trap or blast
 * can be hidden and shown again without being rebuilt.
 */
import { looping, once } from '#bundles/battle/wall/motion';
import { bare, type Layout } from '#bundles/kit/Layout';
import { type BareUi, part } from '#bundles/kit/Ui';
import type { Color } from '#engine/color';
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Part, Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { LOOK_RADIUS } from '#game/skills/traps/TrapView';
import { CollisionGroup } from '#main/core/CollisionGroup';

/**
 * `trapArt('ring')` gives `MorvBundle/Battle/traps/ring`; the picture itself is listed without the
 * bundle's name, as `Battle/traps/ring`.
 */
export const trapArt = (name: string) => `MorvBundle/Battle/traps/${name}` as const;

/** The size of a picture that covers the radius its look is drawn for. */
export const COVER = { w: 2 * LOOK_RADIUS, h: 2 * LOOK_RADIUS };

export const emitter = (ui: BareUi, spec: ParticleSpec, x = 0, y = 0): Piece =>
  ui.node({ x, y, with: [part(Particles, { spec })] });

/**
 * The radius is the caller's own and not tied to `LOOK_RADIUS`, so a trap's reach and the size of
 * its picture have to be kept in step by hand.
 */
export const trigger = (radius: number, group: number = CollisionGroup.FriendBullet): Part =>
  part(CircleCollider, { group, radius }, false);

/** A thing that falls onto its shadow and squashes as it lands. */
export const dropped = (ui: BareUi, shadowWidth: number, ...body: Piece[]): Piece[] => [
  ui.sprite('kit/shadow', { w: shadowWidth, h: shadowWidth * 0.32, y: -34 }),
  ui.node(
    {
      with: [
        once(0.3, {
          y: [120, 70, 0, 0, 8, 0],
          scaleX: [0.85, 0.85, 0.95, 1.25, 0.95, 1],
          scaleY: [1.15, 1.15, 1.05, 0.75, 1.05, 1],
        }),
      ],
    },
    ...body,
  ),
];

/** A ring that keeps spreading from a waiting trap. */
export const ping = (ui: BareUi, color: Color, size = 150): Piece =>
  ui.sprite(trapArt('ring'), {
    ...{ w: size, h: size, color },
    with: [looping(1.2, { scale: [0.4, 0.8, 1, 1], opacity: [230, 170, 0, 0] })],
  });

/**
 * Has a `rate` where the blast's emitters have a `burst`, so the sparks keep coming. They leave
 * through the upper half circle, from 0 to 180 degrees.
 */
export const fuseSparks: ParticleSpec = {
  rate: 26,
  life: [0.15, 0.35],
  speed: [90, 240],
  angle: [0, 180],
  gravity: 500,
  size: [20, 6],
  colors: ['#ffffff', '#ffd54a', '#ff8a2a'],
  shape: 'spark',
  glow: true,
};

/** The burnt ground under a blast. */
export const scorched = (ui: BareUi): Piece =>
  ui.node(
    { name: 'Active', active: false },
    ui.sprite(trapArt('scorch'), { ...COVER, with: [once(0.6, { opacity: [255, 255, 200, 0] })] }),
  );

/**
 * What sets one explosion apart; the timings, sizes and particle counts are fixed in `blast`.
 */
interface BlastLook {
  /** The picture that fills the blast's circle. */
  core: string;
  /**
   * Tints the shock ring, the rays and the glow, whose sprites all take it as their colour.
   */
  light: Color;
  sparks: readonly Color[];
  /** What the trap was made of. */
  debris: readonly Color[];
  smoke: readonly Color[];
}

/** An explosion for a radius of `LOOK_RADIUS`: a flash, a core that fills the circle, a shock ring and debris. */
export const blast = ({ core, light, sparks, debris, smoke }: BlastLook): Layout =>
  bare((ui) => {
    // Shared by the smoke and the sparks, which fly in all directions; the debris has its own
    // upward fan instead. Without `as const` the angle would widen from a pair to `number[]`.
    const all = { angle: [0, 360], drag: 4 } as const;
    // The clips last 0.24 to 0.56 seconds, but smoke lives for up to 1 second, so the node has to
    // stay that long for the smoke to finish. The core has eight keys, 0.56 / 7 = 0.08 seconds
    // apart: it reaches scale 1 at 0.16 seconds and fades from then on.
    return ui.node(
      {},
      emitter(ui, {
        ...all,
        ...{ burst: 9, life: [0.7, 1], speed: [120, 220], gravity: -90, spread: 30 },
        ...{ size: [40, 84], colors: smoke, shape: 'smoke' },
      }),
      ui.sprite(trapArt('ring'), {
        ...{ w: COVER.w, h: COVER.h * 0.55, y: -20, color: light },
        with: [once(0.45, { scale: [0.4, 1.15, 1.4, 1.5], opacity: [255, 220, 100, 0] })],
      }),
      ui.sprite(trapArt('rays'), {
        ...{ ...COVER, color: light },
        with: [once(0.24, { scale: [0.5, 1.3, 1.5], opacity: [255, 230, 0] })],
      }),
      ui.sprite(trapArt(core), {
        ...COVER,
        with: [
          once(0.56, {
            scale: [0.35, 0.92, 1, 1.02, 1.02, 1, 0.96, 0.9],
            opacity: [255, 255, 255, 230, 170, 100, 40, 0],
            angle: [0, 14],
          }),
        ],
      }),
      ui.sprite('kit/glow', {
        ...{ w: 300, h: 300, color: light, glow: true },
        with: [once(0.3, { opacity: [230, 70, 0] })],
      }),
      emitter(ui, {
        ...all,
        ...{ burst: 18, life: [0.25, 0.55], speed: [300, 620] },
        ...{ size: [22, 8], colors: sparks, shape: 'spark', glow: true },
      }),
      emitter(ui, {
        ...{ burst: 9, life: [0.5, 0.85], speed: [160, 320], angle: [15, 165], gravity: 620 },
        ...{ size: [16, 11], colors: debris, shape: 'shard' },
      }),
    );
  });
