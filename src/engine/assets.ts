import {
  type AnimationClip,
  type Asset,
  type AssetType,
  JsonAsset,
  SpriteFrame,
  TextAsset,
} from '#engine/Asset';
import { AssetBundle } from '#engine/AssetBundle';
import type { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';

export * from '#engine/Asset';
export type { AssetBundle as Bundle } from '#engine/AssetBundle';

/** Called once, with either an error or the result. */
export type Done<T> = (error: Error | null, asset?: T) => void;
export type Progress = (finished: number, total: number, item: string) => void;

/** The default export of a bundle's module. Paths have no extension. */
export interface BundleContent {
  prefabs?: Record<string, { create(): Node }>;
  json?: Record<string, unknown>;
  /** Rarely needed JSON, fetched on its first `load`. */
  lazyJson?: Record<string, () => Promise<unknown>>;
  texts?: Record<string, string>;
  sounds?: Record<string, { sound: unknown; duration: number }>;
  /** `pictures` lists the frames, as paths in the same bundle. */
  clips?: Record<string, Partial<Omit<AnimationClip, keyof Asset>> & { pictures?: readonly string[] }>;
  /** Returns the picture at a path, from the bundle's table or its folder factories. */
  picture?(path: string): Picture | undefined;
  /** All picture paths in the table, for `loadDir`. */
  picturePaths?(): Iterable<string>;
}

export type BundleLoader = () => Promise<{ default: BundleContent }>;

/** Measures a remote image. Provided by the renderer. */
export type ImageProbe = (url: string) => Promise<{ width: number; height: number }>;

/** The game's bundles by name. Each is loaded on first request. */
class Assets {
  imageProbe: ImageProbe | null = null;

  private readonly loaders = new Map<string, BundleLoader>();
  private readonly bundles = new Map<string, AssetBundle>();
  private readonly loading = new Map<string, Promise<AssetBundle>>();
  private readonly loaded = new Map<string, Asset>();
  private readonly firstParts = new Map<string, BundleLoader>();
  /** Loads deferred until `complete`; undefined when nothing is deferred. */
  private postponed: (() => Promise<unknown>)[] | undefined;
  private completing: Promise<void> | undefined;

  /** Registers the bundle loaders. Called by the launch code, and by tests with their own loaders. */
  install(bundles: Record<string, BundleLoader>): void {
    for (const name in bundles) this.loaders.set(name, bundles[name]);
  }

  /** Until `complete` is called, these bundles load only their first part. */
  startWith(firstParts: Record<string, BundleLoader>): void {
    this.postponed = [];
    for (const name in firstParts) this.firstParts.set(name, firstParts[name]);
  }

  /** Defers a load until `complete`, or runs it immediately if nothing is being deferred. */
  async needAfterStart(load: () => Promise<unknown>): Promise<void> {
    if (this.postponed) this.postponed.push(load);
    else await load();
  }

  /** Loads everything that `startWith` deferred. Every call returns the same promise. */
  complete(): Promise<void> {
    this.completing ??= this.completeNow();
    return this.completing;
  }

  /** Returns the bundle if it is loaded. */
  bundle(name: string): AssetBundle | null {
    return this.bundles.get(name) ?? null;
  }

  /** The version is ignored: all bundles are built together with the client. */
  loadBundle(name: string, done: Done<AssetBundle>, _options?: { version?: string }): void {
    this.open(name).then(
      (bundle) => queueMicrotask(() => done(null, bundle)),
      (error) => queueMicrotask(() => done(error)),
    );
  }

  /** Drops the bundle and its cached assets. The next request loads it again. */
  removeBundle(name: string): void {
    this.bundles.get(name)?.releaseAll();
    this.bundles.delete(name);
  }

  /** Returns an asset synchronously from a loaded bundle. */
  take<T extends Asset>(bundle: string, path: string, type: AssetType<T>): T | null {
    return this.bundle(bundle)?.take(path, type) ?? null;
  }

  /** Loads from a URL; `ext` gives the file type when the URL has no extension. */
  loadRemote<T extends Asset>(url: string, options: { ext?: string } | null, done: Done<T>): void {
    this.fetchRemote(url, options?.ext ?? endingOf(url)).then(
      (asset) => queueMicrotask(() => done(null, asset as T)),
      (error) => queueMicrotask(() => done(error)),
    );
  }

  releaseById(id: string): void {
    this.loaded.delete(id);
  }

  /** Everything loaded so far, by id. */
  get cache(): ReadonlyMap<string, Asset> {
    return this.loaded;
  }

  private open(name: string): Promise<AssetBundle> {
    const open = this.bundles.get(name);
    if (open) return Promise.resolve(open);
    const pending = this.loading.get(name) ?? this.openNow(name).finally(() => this.loading.delete(name));
    this.loading.set(name, pending);
    return pending;
  }

  private async openNow(name: string): Promise<AssetBundle> {
    const loader = this.firstParts.get(name) ?? this.loaders.get(name);
    if (!loader) throw new Error(`There is no bundle "${name}"`);
    const { default: content } = await loader();
    const bundle = new AssetBundle(name, content, this.loaded);
    this.bundles.set(name, bundle);
    return bundle;
  }

  private async completeNow(): Promise<void> {
    const loads = this.postponed?.map((load) => load()) ?? [];
    const names = [...this.firstParts.keys()];
    this.postponed = undefined;
    this.firstParts.clear();
    await Promise.all([...loads, ...names.map((name) => this.completeBundle(name))]);
  }

  private async completeBundle(name: string): Promise<void> {
    const [bundle, whole] = await Promise.all([this.open(name), this.loaders.get(name)!()]);
    bundle.replaceContent(whole.default);
  }

  private async fetchRemote(url: string, ending: string): Promise<Asset> {
    const known = this.loaded.get(`SpriteFrame:remote:${url}`);
    if (known) return known;
    if (/^\.?(png|jpe?g|webp|gif)$/i.test(ending)) {
      const size = this.imageProbe ? await this.imageProbe(url) : { width: 100, height: 100 };
      const frame = Object.assign(new SpriteFrame('remote', url), size, { url });
      this.loaded.set(frame.id, frame);
      return frame;
    }
    const reply = await fetch(url);
    if (!reply.ok) throw new Error(`${url} returned status ${reply.status}`);
    if (/^\.?json$/i.test(ending))
      return Object.assign(new JsonAsset('remote', url), { json: await reply.json() });
    return Object.assign(new TextAsset('remote', url), { text: await reply.text() });
  }
}

function endingOf(url: string): string {
  return /\.(\w+)(?:[?#]|$)/.exec(url)?.[1] ?? '';
}

export const assets = new Assets();
