/*
 * Turns flexible argument lists into one `LoadRequest` and carries it out against a bundle. The
 * load methods normalise their arguments through `request` and `parseLoadResArgs`; `loadByArgs`
 * then makes sure the bundle is there, and `loadByBundleAndArgs` picks a folder, list or single
 * load. `get` and `release` work only on bundles that are already loaded and never start a load.
 * The one piece of state is the default bundle name, used by calls that name no bundle.
 */
import { Asset, type AssetType, assets, type Bundle, type Done, type Progress } from '#engine/assets';

type Completion = Done<unknown>;

/** The normalised arguments of a load call. */
export interface LoadRequest {
  /**
   * When absent, the default bundle is looked up as the request is carried out.
   */
  bundle?: string;
  /**
   * A string completes with one asset, a list with an array, even if the list holds a single path.
   */
  paths: string | readonly string[];
  type: AssetType<Asset> | null;
  onProgress: Progress | null;
  onComplete: Completion | null;
  /** Load the entire folder. */
  dir?: boolean;
}

type Optional = AssetType<Asset> | Progress | Completion | null | undefined;

/** Loads assets by bundle and path; exposed as `Core.res`. The default bundle is "resources". */
export class ResLoader {
  /**
   * Changing it affects later calls that name no bundle, including `get` and `release`.
   */
  defaultBundleName = 'resources';

  /**
   * `load("config", JsonAsset, done)`, `load("ui", "a/b", done)`: type, progress and completion are optional.
   */
  load<T extends Asset>(path: string, done?: Done<T>): void;
  load<T extends Asset>(bundle: string, path: string, done?: Done<T>): void;
  load<T extends Asset>(path: string, type: AssetType<T>, done?: Done<T>): void;
  load<T extends Asset>(path: string, type: AssetType<T>, progress: Progress | null, done?: Done<T>): void;
  load<T extends Asset>(bundle: string, path: string, type: AssetType<T>, done?: Done<T>): void;
  load<T extends Asset>(
    bundle: string,
    path: string,
    type: AssetType<T>,
    progress: Progress | null,
    done?: Done<T>,
  ): void;
  load<T extends Asset>(bundle: string, paths: readonly string[], type: AssetType<T>, done?: Done<T[]>): void;
  load(...args: unknown[]): void {
    // The second argument decides the form. In `load("ui", "a/b", done)` it is a string, so "ui"
    // is the bundle. In `load("config", JsonAsset, done)` it is a class, so "config" is the path.
    this.loadByArgs(this.request(args, isPaths(args[1])));
  }

  /** Never rejects: on failure it logs the error and resolves to undefined. */
  loadAsync<T extends Asset>(path: string, type?: AssetType<T>): Promise<T | undefined>;
  loadAsync<T extends Asset>(bundle: string, path: string, type?: AssetType<T>): Promise<T | undefined>;
  loadAsync(...args: unknown[]): Promise<unknown> {
    return new Promise((resolve) => {
      const request = this.request(args, isPaths(args[1]));
      // Replaces any completion parsed from the arguments, since the promise is the only way the
      // result is delivered.
      request.onComplete = (error, asset) => {
        if (error) console.error(error.message);
        resolve(asset);
      };
      this.loadByArgs(request);
    });
  }

  loadDir<T extends Asset>(folder: string, done?: Done<T[]>): void;
  loadDir<T extends Asset>(bundle: string, folder: string, done?: Done<T[]>): void;
  loadDir<T extends Asset>(folder: string, type: AssetType<T>, done?: Done<T[]>): void;
  loadDir<T extends Asset>(bundle: string, folder: string, type: AssetType<T>, done?: Done<T[]>): void;
  loadDir<T extends Asset>(
    bundle: string,
    folder: string,
    type: AssetType<T>,
    progress: Progress | null,
    done?: Done<T[]>,
  ): void;
  loadDir(...args: unknown[]): void {
    // Only a string counts as a folder here, so unlike `load` this doesn't test for a list of
    // paths.
    this.loadByArgs({ ...this.request(args, typeof args[1] === 'string'), dir: true });
  }

  /** Options such as {ext: ".png"} are optional. */
  loadRemote<T extends Asset>(url: string, options: { ext?: string } | null, done: Done<T>): void;
  loadRemote<T extends Asset>(url: string, done: Done<T>): void;
  loadRemote<T extends Asset>(url: string, options: { ext?: string } | null | Done<T>, done?: Done<T>): void {
    // In the two-argument form the callback sits in the place of the options.
    if (typeof options === 'function') assets.loadRemote(url, null, options);
    else assets.loadRemote(url, options, done!);
  }

  /**
   * Does nothing if the bundle or the asset isn't loaded.
   */
  release(path: string, bundleName = this.defaultBundleName): void {
    const asset = assets.bundle(bundleName)?.get(path);
    if (asset) assets.releaseById(asset.id);
  }

  /** Returns an asset that is already loaded. */
  get<T extends Asset>(
    path: string,
    type?: AssetType<T> | null,
    bundleName = this.defaultBundleName,
  ): T | null {
    return assets.bundle(bundleName)?.get(path, type) ?? null;
  }

  /** Resolves the optional type, progress and completion arguments. */
  parseLoadResArgs(
    paths: string | readonly string[],
    type?: Optional,
    progress?: Optional,
    completion?: Optional,
  ): LoadRequest {
    // The arguments are positional but may be left out, so each can hold a value meant for a later
    // one. The last callback given is the completion, and one before it is the progress. `(path,
    // JsonAsset, done)` arrives with `done` in `progress` and ends up as the completion; `(path,
    // onStep, done)` has no type, so `onStep` in `type` becomes the progress.
    const isType = isAssetType(type);
    const request: LoadRequest = { paths, type: isType ? type : null, onProgress: null, onComplete: null };
    if (completion) {
      request.onProgress = (progress ?? null) as Progress | null;
      request.onComplete = completion as Completion;
    } else if (progress) {
      request.onComplete = progress as Completion;
      if (!isType) request.onProgress = (type ?? null) as Progress | null;
    } else if (!isType) {
      // Only one optional argument was given and it isn't a type, so it is the completion.
      request.onComplete = (type ?? null) as Completion | null;
    }
    return request;
  }

  loadByArgs(request: LoadRequest): void {
    const name = request.bundle ?? this.defaultBundleName;
    const loaded = assets.bundle(name);
    // With the bundle present, the load starts within this call; otherwise it waits for the
    // bundle. If the bundle fails, the completion gets that error and no asset is requested.
    if (loaded) {
      this.loadByBundleAndArgs(loaded, request);
      return;
    }
    assets.loadBundle(name, (error, bundle) => {
      if (bundle) this.loadByBundleAndArgs(bundle, request);
      else request.onComplete?.(error);
    });
  }

  loadByBundleAndArgs(bundle: Bundle, { paths, type, onProgress, onComplete, dir }: LoadRequest): void {
    // Gives the loaders a function to call even when the caller passed none.
    const done: Completion = onComplete ?? (() => {});
    if (dir) bundle.loadDir(paths as string, type, onProgress, done);
    else if (typeof paths !== 'string') loadList(bundle, paths, type, onProgress, done);
    else loadList(bundle, [paths], type, onProgress, (error, list) => done(error, (list as Asset[])?.[0]));
  }

  private request(args: unknown[], named: boolean): LoadRequest {
    // For `("ui", "a/b", JsonAsset, done)` with `named` set, "ui" is cut off first, leaving "a/b"
    // as the path and the type and callback as the rest.
    const [paths, ...rest] = named ? args.slice(1) : args;
    const request = this.parseLoadResArgs(paths as string, ...(rest as Optional[]));
    if (named) request.bundle = args[0] as string;
    return request;
  }

  // Nothing calls the members below

  loadBundleWithVersion(bundleName: string, version: string): Promise<Bundle> {
    return new Promise((resolve, reject) => {
      assets.loadBundle(
        bundleName,
        (error, bundle) => {
          // Unlike `loadAsync`, this rejects on failure, so callers must handle it.
          if (bundle) return resolve(bundle);
          console.error(error);
          reject(error);
        },
        { version },
      );
    });
  }

  /** Passing the folder "" also removes the bundle itself, unless it is "resources". */
  releaseDir(folder: string, bundleName = this.defaultBundleName): void {
    const bundle = assets.bundle(bundleName);
    // An unloaded bundle gives an empty list, so the loop body runs only when `bundle` exists.
    for (const path of bundle?.list(folder) ?? []) bundle!.release(path);
    if (!folder && bundleName !== 'resources') assets.removeBundle(bundleName);
  }

  releasePrefabDepsRecursively(id: string): void {
    assets.releaseById(id);
  }

  dump(): void {
    for (const asset of assets.cache.values()) console.log(asset);
    console.log(`当前资源总数:${assets.cache.size}`);
  }
}

/** If the second argument is a path or a list of paths, the first is a bundle name. */
function isPaths(value: unknown): boolean {
  return typeof value === 'string' || Array.isArray(value);
}

function isAssetType(value: Optional): value is AssetType<Asset> {
  // Types and callbacks are both functions, so the prototype tells them apart. An arrow function
  // has no prototype and fails the test. Subclasses of `Asset` pass; `Asset` itself doesn't.
  return typeof value === 'function' && value.prototype instanceof Asset;
}

/** Completes with all assets in the requested order, or with the first error. */
function loadList(
  bundle: Bundle,
  paths: readonly string[],
  type: AssetType<Asset> | null,
  progress: Progress | null,
  done: Completion,
): void {
  // Filled by index, because loads may finish in a different order than requested.
  const loaded: Asset[] = [];
  // Counted separately, since the array's length can't show completion. With paths a and b, if b
  // finishes first, `loaded[1]` is set and the length is already 2 while `finished` is 1. Only
  // when a arrives does it reach 2 and complete with [a, b].
  let finished = 0;
  let failed = false;
  // The loop never runs for an empty list, so the completion has to be called here.
  if (!paths.length) done(null, loaded);
  for (const [i, path] of paths.entries()) {
    bundle.load(path, type, (error, asset) => {
      // After the first error the other loads still run, but their results are dropped, so the
      // completion and progress aren't called again.
      if (failed) return;
      if (!asset) {
        failed = true;
        done(error);
        return;
      }
      loaded[i] = asset;
      finished++;
      progress?.(finished, paths.length, path);
      if (finished === paths.length) done(null, loaded);
    });
  }
}
