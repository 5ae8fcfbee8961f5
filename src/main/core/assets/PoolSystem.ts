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

/**
 * Keeps every loaded asset for the run, and idle nodes for the next use.
 * Callbacks come inside the call when the asset is there, else on a later frame.
 * The key is "bundle_path", whatever the type: no two assets of one bundle share a path.
 */
export class PoolSystem extends Singleton<PoolSystem>() {
  /** Whether the frozen effect last failed to come from the pool or go back. */
  FreezeBug = true;

  private readonly _assets = new Map<string, Asset>();
  private readonly _dirs = new Map<string, Asset[]>();
  private readonly _nodes = new Map<string, Node[]>();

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

  /** All assets of a folder. */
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

  /** The node released last, or a new one. Without a completion nothing is taken. */
  getNode(bundleName: string, path: string, completion?: Done<Node>): void {
    if (!completion) return;
    const key = keyOf(bundleName, path);
    const pool = this._nodes.get(key);
    if (pool && DebugSwitch.isDebugging) console.log('[PoolSystem>getNode:156]>>节点命中:', pool.length, key);
    const idle = takeValid(pool);
    if (idle) {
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
      completion(null, node);
    });
  }

  /** Take the node off its parent first. */
  releaseNode(bundleName: string, path: string, node: Node): void {
    const key = keyOf(bundleName, path);
    const pool = this._nodes.get(key);
    if (pool) pool.push(node);
    else this._nodes.set(key, [node]);
  }

  /** Destroys the idle nodes of a key; the prefab stays. */
  clearPrefab(key: string): void {
    const pool = this._nodes.get(key);
    if (!pool) return;
    if (DebugSwitch.isDebugging) console.log('[PoolSystem>clearPrefab:26]>>清除缓存:', pool.length, key);
    this._nodes.delete(key);
    for (const node of pool) node.destroy();
  }

  /** Halves every pool that has grown too large. Battles call it once a frame. */
  doUpdate(_dt?: number): void {
    for (const [key, pool] of this._nodes) {
      if (pool.length <= MOST_IDLE_NODES) continue;
      console.log('[PoolSystem>:32]>>', key);
      for (const node of pool.splice(Math.ceil(pool.length / 2))) node.destroy();
    }
  }
}

function keyOf(bundleName: string, path: string): string {
  return `${bundleName}_${path}`;
}

/** A node that was destroyed while it lay idle is no good to anybody. */
function takeValid(pool: Node[] | undefined): Node | undefined {
  let node = pool?.pop();
  while (node && !node.isValid) node = pool!.pop();
  return node;
}

function emptyName(): Error {
  return new Error('bundleName or prefab is empty');
}
