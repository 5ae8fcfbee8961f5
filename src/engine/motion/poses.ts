/** How a figure deviates from its plain picture; x and y in shares of its height. */
export interface Pose {
  x: number;
  y: number;
  angle: number;
  scaleX: number;
  scaleY: number;
}

/** Writes the pose at a share of the motion, from 0 to 1. */
type Motion = (t: number, pose: Pose) => void;

const { sin, abs, PI } = Math;

function set(pose: Pose, x: number, y: number, angle: number, scaleX: number, scaleY: number): void {
  pose.x = x;
  pose.y = y;
  pose.angle = angle;
  pose.scaleX = scaleX;
  pose.scaleY = scaleY;
}

/** Breathes on the spot. */
const idle: Motion = (t, pose) => {
  const breath = sin(t * 2 * PI) * 0.02;
  set(pose, 0, 0, 0, 1 - breath, 1 + breath);
};

/** Two steps: bobs with each one and tilts from side to side. */
const walk: Motion = (t, pose) => {
  const step = abs(sin(t * 2 * PI));
  set(pose, 0, step * 0.06, sin(t * 2 * PI) * 5, 1.02 - step * 0.04, 0.98 + step * 0.04);
};

/** Hovers with slow beats. */
const fly: Motion = (t, pose) => {
  const beat = sin(t * 2 * PI);
  set(pose, 0, 0.12 + beat * 0.05, beat * 3, 1 + beat * 0.04, 1 - beat * 0.04);
};

/** Draws back, then lunges forward and returns. */
const strike: Motion = (t, pose) => {
  const back = t < 0.35 ? sin((t / 0.35) * PI * 0.5) : 0;
  const lunge = t >= 0.35 ? sin(((t - 0.35) / 0.65) * PI) : 0;
  set(
    pose,
    0,
    back * 0.06 - lunge * 0.22,
    back * 8 - lunge * 6,
    1 + lunge * 0.08,
    1 - back * 0.06 + lunge * 0.05,
  );
};

/** Raises the arms: leaps up a little and swings. */
const cast: Motion = (t, pose) => {
  const rise = sin(t * PI);
  set(pose, 0, rise * 0.08, -rise * 4, 1 - rise * 0.05, 1 + rise * 0.08);
};

/** Falls over and flattens. */
const fall: Motion = (t, pose) => {
  set(pose, 0, -0.1 * t, 80 * t * t, 1, 1 - 0.3 * t);
};

export const poses = { idle, walk, fly, strike, cast, fall } satisfies Record<string, Motion>;

export type PoseName = keyof typeof poses;
