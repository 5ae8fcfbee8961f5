import type { Figure } from '#engine/motion/Figure';

/** A figure without parts, whose clips last so many seconds. */
export function stickFigure(durations: Record<string, number>): Figure {
  const clips = Object.fromEntries(Object.entries(durations).map(([name, duration]) => [name, { duration }]));
  return { name: 'stick', clips, parts: () => [], place: () => [] };
}
