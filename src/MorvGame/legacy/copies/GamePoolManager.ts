/*
 * Keeps detached nodes for reuse, in one list per key. `putNode` takes a node out of the scene and
 * stores it, and `getNode` hands one back, or null if none is left.
 */
import type { Node } from '#engine/Node';
import { takeValid } from '#main/core/assets/PoolSystem';

/** Idle nodes by key. */
export class GamePoolManager {
  static readonly Instance = new GamePoolManager();
  private readonly _map = new Map<string, Node[]>();

  putNode(key: string, node: Node): void {
    node.removeFromParent();
    const pool = this._map.get(key);
    if (!pool) this._map.set(key, [node]);
    else if (!pool.includes(node)) pool.push(node);
  }

  getNode(key: string): Node | null {
    return takeValid(this._map.get(key)) ?? null;
  }
}
