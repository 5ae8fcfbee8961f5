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

/** Called once, with an error or with what was asked for. */
export type Done<T> = (error: Error | null, asset?: T) => void;
export type Progress = (finished: number, total: number, item: string) => void;

/** What a bundle's module exports as default. Paths have no extension. */
export interface BundleContent {
  prefabs?: Record<string, { create(): Node }>;
  json?: Record<string, unknown>;
  /** JSON that few runs need. It is fetched by the first `load` that asks for it. */
  lazyJson?: Record<string, () => Promise<unknown>>;
  texts?: Record<string, string>;
  sounds?: Record<string, { sound: unknown; duration: number }>;
  /** `pictures` are paths of the same bundle, shown one after the other. */
  clips?: Record<string, Partial<Omit<AnimationClip, keyof Asset>> & { pictures?: readonly string[] }>;
  /** The picture at a path, made from the bundle's table and its folder rules. */
  picture?(path: string): Picture | undefined;
  /** Every picture path that the table names, for folder loads. */
  picturePaths?(): Iterable<string>;
}

export type BundleLoader = () => Promise<{ default: BundleContent }>;

/** Measures an image from a server; the renderer sets it. */
export type ImageProbe = (url: string) => Promise<{ width: number; height: number }>;

/** The game's bundles by name. Each is loaded when it is first asked for. */
class Assets {
  imageProbe: ImageProbe | null = null;

  private readonly loaders = new Map<string, BundleLoader>();
  private readonly bundles = new Map<string, AssetBundle>();
  private readonly loading = new Map<string, Promise<AssetBundle>>();
  private readonly loaded = new Map<string, Asset>();
  private readonly firstParts = new Map<string, BundleLoader>();
  /** Loads that wait for `complete`; absent while nothing is held back. */
  private postponed: (() => Promise<unknown>)[] | undefined;
  private completing: Promise<void> | undefined;

  /** Tells how each bundle is loaded; the launch code calls it, and tests with their own. */
  install(bundles: Record<string, BundleLoader>): void {
    for (const name in bundles) this.loaders.set(name, bundles[name]);
  }

  /** Until `complete`, these bundles open with their first part only. */
  startWith(firstParts: Record<string, BundleLoader>): void {
    this.postponed = [];
    for (const name in firstParts) this.firstParts.set(name, firstParts[name]);
  }

  /** Runs a load together with `complete`, or at once when nothing is held back. */
  async needAfterStart(load: () => Promise<unknown>): Promise<void> {
    if (this.postponed) this.postponed.push(load);
    else await load();
  }

  /** Fetches all that `startWith` held back. Every call returns the same promise. */
  complete(): Promise<void> {
    this.completing ??= this.completeNow();
    return this.completing;
  }

  /** The bundle, if it is loaded. */
  bundle(name: string): AssetBundle | null {
    return this.bundles.get(name) ?? null;
  }

  /** All bundles are built with the client, so every version is the current one. */
  loadBundle(name: string, done: Done<AssetBundle>, _options?: { version?: string }): void {
    this.open(name).then(
      (bundle) => queueMicrotask(() => done(null, bundle)),
      (error) => queueMicrotask(() => done(error)),
    );
  }

  /** The bundle forgets its assets and is opened anew when next asked for. */
  removeBundle(name: string): void {
    this.bundles.get(name)?.releaseAll();
    this.bundles.delete(name);
  }

  /** An asset at once, from a bundle that is loaded. */
  take<T extends Asset>(bundle: string, path: string, type: AssetType<T>): T | null {
    return this.bundle(bundle)?.take(path, type) ?? null;
  }

  /** Loads from any address; `ext` names the kind when the address has no ending. */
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
    if (!reply.ok) throw new Error(`${url} answers with ${reply.status}`);
    if (/^\.?json$/i.test(ending))
      return Object.assign(new JsonAsset('remote', url), { json: await reply.json() });
    return Object.assign(new TextAsset('remote', url), { text: await reply.text() });
  }
}

function endingOf(url: string): string {
  return /\.(\w+)(?:[?#]|$)/.exec(url)?.[1] ?? '';
}

export const assets = new Assets();
