import { type Asset, type AssetType, assets, type Bundle, type Done, SpriteFrame } from '#engine/assets';

/** Loads assets, loading their bundle first if needed. */
export class PoolHelper {
  static getBundle(bundleName: string, completion: Done<Bundle>): void {
    const bundle = assets.bundle(bundleName);
    if (bundle) completion(null, bundle);
    else assets.loadBundle(bundleName, completion);
  }

  static getAssetFromBundle<T extends Asset>(
    bundleName: string,
    path: string,
    type: AssetType<T>,
    completion: Done<T>,
  ): void {
    PoolHelper.getBundle(bundleName, (error, bundle) => {
      if (!bundle) completion(error);
      // A sprite frame is a sub-asset of its image.
      else bundle.load((type as unknown) === SpriteFrame ? `${path}/spriteFrame` : path, type, completion);
    });
  }

  // Nothing calls the members below

  static getAssetsFromBundle<T extends Asset>(
    bundleName: string,
    folder: string,
    type: AssetType<T>,
    completion: Done<T[]>,
  ): void {
    PoolHelper.getBundle(bundleName, (error, bundle) => {
      if (!bundle) completion(error);
      else bundle.loadDir(folder, type, null, completion);
    });
  }
}
