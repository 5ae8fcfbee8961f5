import { WALL_LINE } from '#game/skills/drag/DragType';

/** The aim rises this far above the finger, which would hide it. */
const LIFT = 150;

/**
 * Heights of the finger and of the aim above it. Monsters at the wall no longer walk into what lies above them, so there
 * the aim stays close enough to the finger to hit whoever is under it.
 */
const STOPS = [
  { finger: WALL_LINE - LIFT, aim: WALL_LINE },
  { finger: -340, aim: -310 },
  { finger: -80, aim: -80 + LIFT },
] as const;

type Height = keyof (typeof STOPS)[number];

export const aimAbove = (finger: number): number => convert(finger, 'finger', 'aim');

export const fingerBelow = (aim: number): number => convert(aim, 'aim', 'finger');

function convert(y: number, from: Height, to: Height): number {
  const next = STOPS.findIndex((stop) => y < stop[from]);
  if (next <= 0) return y + STOPS[0][to] - STOPS[0][from];
  const [low, high] = [STOPS[next - 1], STOPS[next]];
  return low[to] + ((y - low[from]) * (high[to] - low[to])) / (high[from] - low[from]);
}
