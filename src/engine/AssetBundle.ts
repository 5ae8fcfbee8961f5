/*
 * Turns the raw content of one bundle into asset objects and keeps them in a cache handed in from
 * outside. A lookup reduces the path to its plain form and picks rows of the kinds table by class;
 * the first row that can make the asset wins, and the result is cached by type, bundle and path.
 * Both load and loadDir wrap the synchronous take in a microtask, while lazy JSON is fetched and
 * cached first and then goes the same way. Asset ids start with the class name, so the key built
 * by idOf has to keep the format used in the constructor of Asset.
 */
import {
  AnimationClip,
  type Asset,
  type AssetType,
  AudioClip,
  JsonAsset,
  Prefab,
  SpriteFrame,
  TextAsset,
} from '#engine/Asset';
import type { BundleContent, Done, Progress } from '#engine/assets';
import type { Node } from '#engine/Node';

/**
 * Returns null when the content has nothing at the path, which lets an untyped lookup go on to the
 * next kind.
 */
type Make = (content: BundleContent, path: string, bundle: AssetBundle) => Asset | null;

/** How each asset type is created from a bundle's content. Untyped loads try them in this order. */
const kinds: readonly {
  type: AssetType<Asset>;
  make: Make;
  paths: (content: BundleContent) => Iterable<string>;
}[] = [
  {
    type: Prefab,
    make({ prefabs }, path, { name }) {
      const layout = own(prefabs, path);
      if (!layout) return null;
      const prefab = new Prefab(name, path);
      // The layout runs at each create call and not here, so loading a prefab builds no nodes yet.
      prefab.create = () => named(layout.create(), prefab.name);
      return prefab;
    },
    paths: ({ prefabs }) => Object.keys(prefabs ?? {}),
  },
  {
    type: JsonAsset,
    make({ json }, path, { name }) {
      const value = own(json, path);
      // Tested against undefined, so a stored null, 0 or false still makes a JSON asset.
      return value === undefined ? null : Object.assign(new JsonAsset(name, path), { json: value });
    },
    paths: ({ json }) => Object.keys(json ?? {}),
  },
  {
    type: TextAsset,
    make({ texts }, path, { name }) {
      const text = own(texts, path);
      return text === undefined ? null : Object.assign(new TextAsset(name, path), { text });
    },
    paths: ({ texts }) => Object.keys(texts ?? {}),
  },
  {
    type: AudioClip,
    make({ sounds }, path, { name }) {
      const sound = own(sounds, path);
      return sound ? Object.assign(new AudioClip(name, path), sound) : null;
    },
    paths: ({ sounds }) => Object.keys(sounds ?? {}),
  },
  {
    type: AnimationClip,
    make({ clips }, path, bundle) {
      const clip = own(clips, path);
      if (!clip) return null;
      const { pictures = [], ...values } = clip;
      // Frames go through the bundle's cache, so clips share their SpriteFrame objects with other
      // users. A picture that isn't found is dropped: of 5 names with one missing, 4 frames
      // remain, and over 1 second each shows for 0.25 instead of 0.2 seconds.
      const frames = pictures.flatMap((picture) => bundle.take(picture, SpriteFrame) ?? []);
      return Object.assign(new AnimationClip(bundle.name, path), { frames }, values);
    },
    paths: ({ clips }) => Object.keys(clips ?? {}),
  },
  {
    type: SpriteFrame,
    make(content, path, { name }) {
      const picture = content.picture?.(path);
      if (!picture) return null;
      const { width, height } = picture;
      return Object.assign(new SpriteFrame(name, path), { picture, width, height });
    },
    paths: (content) => content.picturePaths?.() ?? [],
  },
];

/** A loaded bundle. Sprite frame paths work with or without the suffix "/spriteFrame". */
export class AssetBundle {
  constructor(
    readonly name: string,
    private content: BundleContent,
    private readonly cache: Map<string, Asset>,
  ) {}

  /** Always calls back asynchronously. Callbacks run in request order, except for lazy JSON. */
  load<T extends Asset>(path: string, type: AssetType<T> | null, done: Done<T>): void {
    const fetchJson = !this.get(path, JsonAsset) && own(this.content.lazyJson, plainPath(path));
    if (fetchJson) {
      fetchJson().then((json) => {
        const asset = Object.assign(new JsonAsset(this.name, plainPath(path)), { json });
        // Cached before load is called again: the second pass finds it and goes on to the
        // microtask instead of fetching once more.
        this.cache.set(asset.id, asset);
        this.load(path, type, done);
      }, done);
      return;
    }
    queueMicrotask(() => {
      let asset: T | null = null;
      try {
        asset = this.take(path, type);
      } catch (error) {
        done(error as Error);
        return;
      }
      // Runs outside the try, so an error thrown by the caller's own callback isn't handed back to
      // it as a failed load.
      if (asset) done(null, asset);
      else done(new Error(`Bundle "${this.name}" has no ${type?.name ?? 'asset'} "${path}"`));
    });
  }

  /** Loads everything under a folder, in path order. An empty folder is an error. */
  loadDir<T extends Asset>(
    folder: string,
    type: AssetType<T> | null,
    progress: Progress | null,
    done: Done<T[]>,
  ): void {
    queueMicrotask(() => {
      const found: T[] = [];
      for (const kind of kindsOf(type)) {
        // Without a type, a path that exists as two kinds yields two assets.
        for (const path of this.pathsOf(kind, folder)) found.push(this.take(path, kind.type) as T);
      }
      if (!found.length) {
        done(new Error(`Bundle "${this.name}" has nothing under "${folder}"`));
        return;
      }
      for (const [i, asset] of found.entries()) progress?.(i + 1, found.length, asset.path);
      done(null, found);
    });
  }

  /** Returns an asset that is already loaded. */
  get<T extends Asset>(path: string, type?: AssetType<T> | null): T | null {
    const plain = plainPath(path);
    // Without a type, whichever kind is cached counts: a cached sprite frame is returned even if a
    // prefab of the same path, not yet created, stands earlier in the table.
    for (const kind of kindsOf(type)) {
      const asset = this.cache.get(idOf(kind.type, this.name, plain));
      if (asset) return asset as T;
    }
    return null;
  }

  /** Returns an asset synchronously, creating it if necessary. */
  take<T extends Asset>(path: string, type?: AssetType<T> | null): T | null {
    const cached = this.get(path, type);
    if (cached) return cached;
    const plain = plainPath(path);
    for (const kind of kindsOf(type)) {
      const asset = kind.make(this.content, plain, this);
      if (!asset) continue;
      this.cache.set(asset.id, asset);
      return asset as T;
    }
    return null;
  }

  /** Whether the bundle contains the asset, loaded or not. */
  has(path: string, type?: AssetType<Asset> | null): boolean {
    const plain = plainPath(path);
    // The asset is made and dropped without being cached. A clip still caches its frames, since
    // those are created through take.
    return kindsOf(type).some((kind) => kind.make(this.content, plain, this));
  }

  /**
   * Replaces the bundle's first part with its full content. JSON assets may have grown, so they are reloaded.
   */
  replaceContent(content: BundleContent): void {
    // Done before the swap, so the list comes from the old content. Other kinds stay cached and
    // keep their identity, while holders of a released JSON asset keep the old object.
    for (const path of this.list('', JsonAsset)) this.release(path, JsonAsset);
    this.content = content;
  }

  release(path: string, type?: AssetType<Asset> | null): void {
    const asset = this.get(path, type);
    if (asset) this.cache.delete(asset.id);
  }

  releaseAll(): void {
    // The cache can hold assets of other bundles as well, hence the comparison of names.
    for (const asset of [...this.cache.values()]) if (asset.bundle === this.name) this.cache.delete(asset.id);
  }

  /** Returns the paths under a folder, loaded or not. */
  list(folder: string, type?: AssetType<Asset> | null): string[] {
    return kindsOf(type).flatMap((kind) => this.pathsOf(kind, folder));
  }

  private pathsOf(kind: (typeof kinds)[number], folder: string): string[] {
    // Dropping the slash here and adding one in the test makes "ui" and "ui/" both match
    // "ui/stamp" but not "ui2/stamp". An empty folder stands for the whole bundle.
    const plain = plainPath(folder).replace(/\/$/, '');
    const paths = Array.from(kind.paths(this.content));
    return plain ? paths.filter((path) => path.startsWith(`${plain}/`)) : paths;
  }
}

function kindsOf(type?: AssetType<Asset> | null): readonly (typeof kinds)[number][] {
  // Classes are compared exactly: a subclass, or a class without a row, gives an empty list, so
  // the lookup finds nothing.
  return type ? kinds.filter((kind) => kind.type === type) : kinds;
}

function idOf(type: AssetType<Asset>, bundle: string, path: string): string {
  return `${type.name}:${bundle}:${path}`;
}

function plainPath(path: string): string {
  // Both "./icons/coin/spriteFrame" and "/icons/coin" become "icons/coin" and so share one cache
  // entry.
  return path.replace(/^\.?\//, '').replace(/\/spriteFrame$/, '');
}

/** Own-property lookup: paths come from data, and one such as "constructor" must not match the prototype. */
function own<T>(record: Record<string, T> | undefined, key: string): T | undefined {
  return record && Object.hasOwn(record, key) ? record[key] : undefined;
}

function named(node: Node, name: string): Node {
  // A root still called "Node" takes the prefab's name; another name set by the layout stays.
  if (node.name === 'Node') node.name = name;
  return node;
}
