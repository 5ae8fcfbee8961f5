/**
 * Maps the progress of a motion to eased progress, with pure functions looked up by name. The
 * curves run from 0 to 1, though the back and elastic ones leave that range on the way.
 */
const { PI, sin, cos, sqrt } = Math;
/**
 * Sets the overshoot: `backIn` dips to about -0.1 near t = 0.42.
 */
const BACK = 1.70158;

/** How far a motion has come at the moment t, both from 0 to 1. */
export type Ease = (t: number) => number;

/**
 * Four parabolas that join at 1; the added constants are the low points between, such as 0.75 at t
 * = 1.5 / 2.75.
 */
const bounceOut: Ease = (t) => {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
};

export const easings = {
  linear: (t: number) => t,
  smooth: (t: number) => t * t * (3 - 2 * t),
  sineIn: (t: number) => 1 - cos((t * PI) / 2),
  sineOut: (t: number) => sin((t * PI) / 2),
  sineInOut: (t: number) => (1 - cos(PI * t)) / 2,
  quadIn: (t: number) => t * t,
  quadOut: (t: number) => t * (2 - t),
  quadInOut: (t: number) => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) ** 2),
  cubicIn: (t: number) => t ** 3,
  cubicOut: (t: number) => 1 - (1 - t) ** 3,
  cubicInOut: (t: number) => (t < 0.5 ? 4 * t ** 3 : 1 - 4 * (1 - t) ** 3),
  circIn: (t: number) => 1 - sqrt(1 - t * t),
  circOut: (t: number) => sqrt(1 - (t - 1) ** 2),
  circInOut: (t: number) => (t < 0.5 ? (1 - sqrt(1 - 4 * t * t)) / 2 : (sqrt(1 - (2 - 2 * t) ** 2) + 1) / 2),
  backIn: (t: number) => t * t * ((BACK + 1) * t - BACK),
  backOut: (t: number) => 1 + (t - 1) ** 2 * ((BACK + 1) * (t - 1) + BACK),
  // The ends are returned unchanged, because the formula gives about 1.0005 at t = 1.
  elasticOut: (t: number) => (t <= 0 || t >= 1 ? t : 2 ** (-10 * t) * sin(((t - 0.075) * 2 * PI) / 0.3) + 1),
  bounceIn: (t: number) => 1 - bounceOut(1 - t),
  bounceOut,
} satisfies Record<string, Ease>;

export type EasingName = keyof typeof easings;
