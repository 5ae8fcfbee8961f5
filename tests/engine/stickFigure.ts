import type { Figure } from '#engine/motion/Figure';

/** A stub figure with no parts and the given clip durations. */
export function stickFigure(durations: Record<string, number>): Figure {
  const clips = Object.fromEntries(Object.entries(durations).map(([name, duration]) => [name, { duration }]));
  return { name: 'stick', clips, parts: () => [], place: () => [] };
}
