import {
  AnimationClip,
  type Asset,
  type AssetType,
  AudioClip,
  type Done,
  Prefab,
  SpriteFrame,
} from '#engine/assets';
import type { Node } from '#engine/Node';
import { PoolHelper } from '#main/core/assets/PoolHelper';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { Singleton } from '#main/core/Singleton';

const MOST_IDLE_NODES = 20;
/** Much longer than a cooldown, so a skill's next great burst finds the nodes of its last one. */
const BUSY_SECONDS = 60;
/** How many spare nodes a pool gets for each that it lacked. */
const SPARES = 2;
const MOST_SPARES = 60;

/**
 * Caches loaded assets for the session and pools idle nodes. Callbacks run synchronously on a cache hit,
 * otherwise on a later frame. The cache key is "bundle_path" regardless of type, so paths must be unique
 * within a bundle.
 */
export class PoolSystem extends Singleton<PoolSystem>() {
  /** While it is on, an enemy that dies frozen stands until it thaws. A missing freeze effect turns it on. */
  FreezeBug = true;

  private readonly _assets = new Map<string, Asset>();
  private readonly _dirs = new Map<string, Asset[]>();
  private readonly _nodes = new Map<string, Node[]>();
  /** By key, the battle time at which a pooled node was last reused. */
  private readonly _reusedAt = new Map<string, number>();
  /** How many spare nodes each pool is still to get, with the prefab that makes them. */
  private readonly _orders = new Map<string, { prefab: Prefab; count: number }>();
  private _time = 0;

  getAsset<T extends Asset>(
    bundleName: string,
    path: string,
    type: AssetType<T>,
    completion?: Done<T>,
  ): void {
    if (!bundleName || !path) {
      completion?.(emptyName());
      return;
    }
    const key = keyOf(bundleName, path);
    const cached = this._assets.get(key);
    if (cached) {
      completion?.(null, cached as T);
      return;
    }
    PoolHelper.getAssetFromBundle(bundleName, path, type, (error, asset) => {
      if (asset) this._assets.set(key, asset);
      completion?.(error, asset);
    });
  }

  getPrefab(bundleName: string, path: string, completion?: Done<Prefab>): void {
    this.getAsset(bundleName, path, Prefab, completion);
  }

  getSpriteFrame(bundleName: string, path: string, completion?: Done<SpriteFrame>): void {
    this.getAsset(bundleName, path, SpriteFrame, completion);
  }

  getAudioClip(bundleName: string, path: string, completion?: Done<AudioClip>): void {
    this.getAsset(bundleName, path, AudioClip, completion);
  }

  getAnimationClip(bundleName: string, path: string, completion?: Done<AnimationClip>): void {
    this.getAsset(bundleName, path, AnimationClip, completion);
  }

  /**
   * Gets the most recently released node, or instantiates one. Does nothing without a `completion` callback.
   */
  getNode(bundleName: string, path: string, completion?: Done<Node>): void {
    if (!completion) return;
    const key = keyOf(bundleName, path);
    const pool = this._nodes.get(key);
    if (pool && DebugSwitch.isDebugging) console.log('[PoolSystem>getNode]>>节点命中:', pool.length, key);
    const idle = takeValid(pool);
    if (idle) {
      this._reusedAt.set(key, this._time);
      completion(null, idle);
      return;
    }
    this.getPrefab(bundleName, path, (error, prefab) => {
      if (!prefab) {
        completion(error);
        return;
      }
      let node: Node;
      try {
        node = prefab.create();
      } catch (fault) {
        completion(fault as Error);
        return;
      }
      if (pool) this.orderSpare(key, prefab);
      completion(null, node);
    });
  }

  /** The caller must detach the node from its parent first. */
  releaseNode(bundleName: string, path: string, node: Node): void {
    const key = keyOf(bundleName, path);
    const pool = this._nodes.get(key);
    if (pool) pool.push(node);
    else this._nodes.set(key, [node]);
  }

  /** Destroys the pooled nodes for a key; the prefab stays cached. */
  clearPrefab(key: string): void {
    const pool = this._nodes.get(key);
    this._orders.delete(key);
    if (!pool) return;
    if (DebugSwitch.isDebugging) console.log('[PoolSystem>clearPrefab]>>清除缓存:', pool.length, key);
    this._nodes.delete(key);
    this._reusedAt.delete(key);
    for (const node of pool) node.destroy();
  }

  /** Halves each oversized pool that has fallen out of use. Called once per frame during battles. */
  doUpdate(dt = 0): void {
    this._time += dt;
    this.buildSpare();
    this._nodes.forEach((pool, key) => {
      if (pool.length <= MOST_IDLE_NODES) return;
      if (this._time - (this._reusedAt.get(key) ?? Number.NEGATIVE_INFINITY) < BUSY_SECONDS) return;
      console.log('[PoolSystem>doUpdate]>>', key);
      for (const node of pool.splice(Math.ceil(pool.length / 2))) node.destroy();
    });
  }

  /** A skill's next great burst would otherwise build dozens of nodes in one frame, which would be late. */
  private orderSpare(key: string, prefab: Prefab): void {
    const order = this._orders.get(key);
    if (order) order.count = Math.min(order.count + SPARES, MOST_SPARES);
    else this._orders.set(key, { prefab, count: SPARES });
  }

  /** Builds one node per frame, for each pool in turn. */
  private buildSpare(): void {
    for (const [key, order] of this._orders) {
      this._orders.delete(key);
      if (--order.count > 0) this._orders.set(key, order);
      this._nodes.get(key)?.unshift(order.prefab.create());
      return;
    }
  }

  // Nothing calls the members below

  /** Loads all assets in a folder. */
  getAssets<T extends Asset>(
    bundleName: string,
    folder: string,
    type: AssetType<T>,
    completion?: Done<T[]>,
  ): void {
    if (!bundleName || !folder) {
      completion?.(emptyName());
      return;
    }
    const key = keyOf(bundleName, folder);
    const cached = this._dirs.get(key);
    if (cached) {
      completion?.(null, cached as T[]);
      return;
    }
    PoolHelper.getAssetsFromBundle(bundleName, folder, type, (error, list) => {
      if (list) this._dirs.set(key, list);
      completion?.(error, list);
    });
  }
}

const keysOf = new Map<string, Map<string, string>>();

/** Returns the key of an asset and of its pool. A battle asks for the same few keys dozens of times a frame. */
export function keyOf(bundleName: string, path: string): string {
  let keys = keysOf.get(bundleName);
  if (!keys) keysOf.set(bundleName, (keys = new Map()));
  let key = keys.get(path);
  if (!key) keys.set(path, (key = `${bundleName}_${path}`));
  return key;
}

/** Skips nodes that were destroyed while in the pool. */
export function takeValid(pool: Node[] | undefined): Node | undefined {
  let node = pool?.pop();
  while (node && !node.isValid) node = pool!.pop();
  return node;
}

function emptyName(): Error {
  return new Error('bundleName or prefab is empty');
}
