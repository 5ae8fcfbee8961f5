import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import * as pool from '#game/battle/effects/pooledNodes';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/**
 * Takes a node of a skill's prefab from the pool. `use` runs inside the call or on a later frame, and gets no
 * node if the prefab failed to load. It doesn't run at all once the battle is won or lost.
 */
export function takeNode(path: string, use: (node: Node | undefined) => void): void {
  const system = Combat.skillSystem;
  if (!system?.isRunning) return;
  const answer = (node?: Node) => {
    if (system.isRunning) use(node);
    else if (node) returnNode(path, node);
  };
  pool.takeNode(BundleID.MorvGame, path, answer, answer);
}

/**
 * Waits until `takeNode` can answer at once, for a projectile that takes its node later. `use` runs under the same
 * conditions, and is told whether the prefab has loaded.
 */
export function awaitPrefab(path: string, use: (isLoaded: boolean) => void): void {
  const system = Combat.skillSystem;
  if (!system?.isRunning) return;
  PoolSystem.Inst.getPrefab(BundleID.MorvGame, path, (error, prefab) => {
    if (error) console.error(error);
    if (system.isRunning) use(!!prefab);
  });
}

/** Also detaches the node, so that the depth sort doesn't walk idle projectiles. */
export function returnNode(path: string, node: Node): void {
  node.removeFromParent();
  pool.returnNode(BundleID.MorvGame, path, node);
}
