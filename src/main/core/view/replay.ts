import type { Node } from '#engine/Node';

/** Plays a node's effect from its start: effects begin when their node is enabled. */
export function replay(effect: Node): void {
  effect.active = false;
  effect.active = true;
}
