import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { keyOf, PoolSystem } from '#main/core/assets/PoolSystem';

/**
 * Takes a node from a pool that is emptied when the battle ends. `use` runs at once or some frames later, but
 * never after the battle that asked. A failed load is logged.
 */
export function takeNode(
  bundle: string,
  path: string,
  use: (node: Node) => void,
  onFailure?: () => void,
): void {
  const battle = Combat.model;
  Combat.setPrefabKey(keyOf(bundle, path));
  PoolSystem.Inst.getNode(bundle, path, (error, node) => {
    if (!node) {
      console.error(error);
      onFailure?.();
    } else if (Combat.model === battle) use(node);
    else node.destroy();
  });
}

/** Deactivates a node and returns it to its pool; it keeps its parent. After the battle it is destroyed. */
export function returnNode(bundle: string, path: string, node: Node): void {
  if (!Combat.model) {
    node.destroy();
    return;
  }
  node.active = false;
  PoolSystem.Inst.releaseNode(bundle, path, node);
}
