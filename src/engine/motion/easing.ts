/**
 * Holds the easing curves that can be chosen by name, as pure functions that start at 0 and end at
 * 1.
 */
const { PI, sin, cos, sqrt } = Math;
const BACK = 1.70158;

/** Maps time to progress, both from 0 to 1. */
export type Ease = (t: number) => number;

export const easings = {
  linear: (t: number) => t,
  smooth: (t: number) => t * t * (3 - 2 * t),
  sineIn: (t: number) => 1 - cos((t * PI) / 2),
  sineOut: (t: number) => sin((t * PI) / 2),
  sineInOut: (t: number) => (1 - cos(PI * t)) / 2,
  circInOut: (t: number) => (t < 0.5 ? (1 - sqrt(1 - 4 * t * t)) / 2 : (sqrt(1 - (2 - 2 * t) ** 2) + 1) / 2),
  // Goes past 1 before settling: 0.5 gives about 1.09, so eased values briefly overshoot their
  // goal.
  backOut: (t: number) => 1 + (t - 1) ** 2 * ((BACK + 1) * (t - 1) + BACK),
} satisfies Record<string, Ease>;

export type EasingName = keyof typeof easings;
