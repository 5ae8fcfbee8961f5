import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';

const poolKey = (path: string): string => `${BundleID.MorvGame}_${path}`;

/**
 * Takes a node of a battle prefab from the pool. `use` runs inside the call or on a later frame, and gets no
 * node if the prefab failed to load. It doesn't run at all once the battle is over.
 */
export function takeNode(path: string, use: (node: Node | undefined) => void): void {
  const battle = Combat.skillSystem;
  if (!battle?.isRunning) return;
  Combat.setPrefabKey(poolKey(path));
  PoolSystem.Inst.getNode(BundleID.MorvGame, path, (error, node) => {
    if (error) console.error(error);
    if (battle === Combat.skillSystem && battle.isRunning) use(node ?? undefined);
    else if (node) returnNode(path, node);
  });
}

/** Returns a node to its pool, or destroys it if the battle's pools have already been emptied. */
export function returnNode(path: string, node: Node): void {
  if (!Combat.prefabKeys.has(poolKey(path))) {
    node.destroy();
    return;
  }
  node.active = false;
  node.removeFromParent();
  PoolSystem.Inst.releaseNode(BundleID.MorvGame, path, node);
}
