/*
 * Builds the table of animation clips from a few motions and lists of names. A motion moves one
 * field through pairs of time in seconds and value. Boxes share one motion object and rewards
 * another, so a change to either affects every name in its list. The outfit skills get a duration
 * but no motion.
 */
import { runeCircleIds } from '#bundles/ui/runeCircles';
import type { BundleContent } from '#engine/assets';

/**
 * One full turn at even speed: 12 seconds give 30 degrees a second. The last key falls exactly on
 * the duration, and -360 looks the same as 0, so a looped clip restarts without a jump.
 */
const turning = (id: string, duration: number) =>
  ({
    duration,
    pictures: [`rune/${id}`],
    motion: [
      {
        field: 'angle',
        keys: [
          [0, 0],
          [duration, -360],
        ],
      },
    ],
  }) as const;

/** A chest opening: swells, shakes and settles. */
const opening = {
  duration: 1.2,
  motion: [
    {
      field: 'scaleX',
      keys: [
        [0, 1],
        [0.15, 1.12],
        [0.3, 0.92],
        [0.5, 1.2],
        [0.7, 1],
      ],
    },
    {
      field: 'scaleY',
      keys: [
        [0, 1],
        [0.15, 0.88],
        [0.3, 1.1],
        [0.5, 1.2],
        [0.7, 1],
      ],
    },
    {
      field: 'angle',
      keys: [
        [0, 0],
        [0.1, -6],
        [0.2, 6],
        [0.3, -6],
        [0.4, 6],
        [0.5, 0],
      ],
    },
  ],
} as const;

/** A box, shown at half size, falls in and lands. */
const landing = {
  duration: 0.5,
  motion: [
    {
      field: 'y',
      keys: [
        [0, 1100],
        [0.12, 720],
        [0.22, 0],
        [0.28, -40],
        [0.38, 24],
        [0.5, 0],
      ],
    },
    {
      field: 'scaleX',
      keys: [
        [0, 0.42],
        [0.22, 0.44],
        [0.28, 0.62],
        [0.38, 0.47],
        [0.5, 0.5],
      ],
    },
    {
      field: 'scaleY',
      keys: [
        [0, 0.6],
        [0.22, 0.58],
        [0.28, 0.38],
        [0.38, 0.54],
        [0.5, 0.5],
      ],
    },
  ],
} as const;

/** How long the battlefield shows the effect of each outfit skill. */
const skinSkillSeconds = { 1001: 0.9, 1002: 0.9, 1003: 1, 1004: 0.72 };

/**
 * These play `opening`, whose last key is at 0.7 seconds; the box then rests until the clip ends
 * at 1.2.
 */
const boxes = ['openBox', 'openBox2', 'openBox3', 'openBox4', 'openBox5', 'openBox6'];
/**
 * These play `landing`, which ends at a scale of 0.5, not 1.
 */
const rewards = ['boxreward', 'boxreward2', 'boxreward3', 'boxreward4', 'boxreward5'];

/** Animations by load path. */
export const clips: NonNullable<BundleContent['clips']> = {
  ...Object.fromEntries(
    runeCircleIds.map((id) => [`Circle/anim/${id}/${id}`, { ...turning(id, 12), loop: true }]),
  ),
  'Circle/anim/FW1001/FW1001_attack': turning('FW1001', 0.5),
  ...Object.fromEntries(
    Object.entries(skinSkillSeconds).map(([id, duration]) => [`Skin/skill/${id}/${id}`, { duration }]),
  ),
  ...Object.fromEntries(boxes.map((name) => [`anim/${name}`, opening])),
  ...Object.fromEntries(rewards.map((name) => [`anim/${name}`, landing])),
};
