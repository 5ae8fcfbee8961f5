/** A joint's offset from its rest position. The angle is in degrees, clockwise. */
export interface Move {
  angle?: number;
  x?: number;
  y?: number;
  sx?: number;
  sy?: number;
  alpha?: number;
}

/** Moves by joint name; "root" is the whole figure. */
export type Pose = Readonly<Record<string, Move>>;

/** Returns the pose at a phase from 0 to 1. */
export type Motion = (phase: number) => Pose;

export type Stop = readonly [phase: number, value: number];

export const wave = (phase: number, lag = 0): number => Math.sin(2 * Math.PI * (phase - lag));
export const up = (value: number): number => Math.max(0, value);
export const squash = (amount: number): Move => ({ sx: 1 + amount, sy: 1 - amount });

/** Closes the eyes once per loop, towards a line at `y` from the head's joint. */
export const blink = (phase: number, y = -32): Move =>
  Math.abs(phase - 0.9) < 0.03 ? { sy: 0.12, y: y * 0.88 } : {};

/** Interpolates between keyframes with easing. */
export function eased(phase: number, ...stops: Stop[]): number {
  const next = stops.findIndex(([at]) => at > phase);
  if (next <= 0) return stops[next ? stops.length - 1 : 0][1];
  const [[from, a], [to, b]] = [stops[next - 1], stops[next]];
  const t = (phase - from) / (to - from);
  return a + (b - a) * t * t * (3 - 2 * t);
}

/**
 * Builds an attack from a pose with two parameters: the wind-up, and a sudden blow that is held briefly. The
 * blow lands at the phase `impact`.
 */
export const strike =
  (pose: (wind: number, blow: number) => Pose, impact = 0.5): Motion =>
  (phase) => {
    const held = impact + (1 - impact) * 0.3;
    const swing = eased(
      phase,
      [0, 0],
      [impact * 0.6, -1],
      [impact * 0.76, -1],
      [impact, 1],
      [held, 0.9],
      [1, 0],
    );
    const [wind, blow] = [up(-swing), up(swing)];
    return { root: { y: 14 * blow - 6 * wind, ...squash(0.12 * blow - 0.08 * wind) }, ...pose(wind, blow) };
  };

/** Both joints of a pair, the left as the mirror image of the right. */
export const pair = (name: string, right: Move, left = right): Pose => ({
  [`${name}R`]: right,
  [`${name}L`]: { ...left, angle: -(left.angle ?? 0), x: -(left.x ?? 0) },
});

export const breathe: Motion = (phase) => ({
  torso: squash(0.025 * wave(phase)),
  head: { y: 1.5 * wave(phase, 0.12), angle: 1.5 * wave(phase, 0.3) },
  tail: { angle: 8 * wave(phase, 0.2) },
  ...pair('arm', { angle: 4 * wave(phase, 0.2) }),
});
