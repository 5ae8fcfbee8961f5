import type { Node } from '#engine/Node';
import type { CEnemyModel } from '#game/battle/enemies/CEnemyModel';

const levels = new WeakMap<Node, number>();

/** The battlefield draws more prominent nodes over the others, so that no crowd buries a boss. */
export function prominenceOf(node: Node): number {
  return levels.get(node) ?? 0;
}

export function setProminence(node: Node, model: CEnemyModel): void {
  if (model.isBoss()) levels.set(node, 2);
  else if (model.isElite() || model.isBox) levels.set(node, 1);
}

export function clearProminence(node: Node): void {
  levels.delete(node);
}
