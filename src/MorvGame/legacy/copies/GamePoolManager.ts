import type { Node } from '#engine/Node';

/** Idle nodes by key. */
export class GamePoolManager {
  static readonly Instance = new GamePoolManager();
  private readonly _map = new Map<string, Node[]>();

  putNode(key: string, node: Node): void {
    node.removeFromParent();
    const pool = this._map.get(key) ?? [];
    if (!pool.includes(node)) this._map.set(key, [...pool, node]);
  }

  getNode(key: string): Node | null {
    const pool = this._map.get(key) ?? [];
    let node = pool.pop();
    while (node && !node.isValid) node = pool.pop();
    return node ?? null;
  }
}
