import type { MotionTrack } from '#engine/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';

/** Something loaded from a bundle. `id` is unique for the run. */
export class Asset {
  readonly id: string;

  /** `name` is the last piece of the path. */
  constructor(
    readonly bundle: string,
    readonly path: string,
    readonly name = path.slice(path.lastIndexOf('/') + 1),
  ) {
    this.id = `${new.target.name}:${bundle}:${path}`;
  }
}

export class JsonAsset extends Asset {
  json: unknown;
}

export class TextAsset extends Asset {
  text = '';
}

/** A layout that can be built any number of times. */
export class Prefab extends Asset {
  create: () => Node;
}

/** A picture; the renderer draws it once into a texture when it is first shown. */
export class SpriteFrame extends Asset {
  picture: Picture;
  width = 0;
  height = 0;
}

/** A sound as the numbers from which it is synthesised; music is a list of notes. */
export class AudioClip extends Asset {
  sound: unknown;
  /** Seconds. */
  duration = 0;
}

/** Pictures shown one after the other, or a motion of the node, with events on the way. */
export class AnimationClip extends Asset {
  /** Seconds. */
  duration = 0;
  loop = false;
  frames: readonly SpriteFrame[] = [];
  motion: readonly MotionTrack[] = [];
  events: readonly { time: number; method: string; args: readonly unknown[] }[] = [];
}

export type AssetType<T extends Asset> = new (bundle: string, path: string, name?: string) => T;

export type Done<T> = (error: Error | null, asset?: T) => void;
export type Progress = (finished: number, total: number, item: string) => void;

/** What a bundle's module exports as default. Paths have no extension. */
export interface BundleContent {
  prefabs?: Record<string, { create(): Node }>;
  json?: Record<string, unknown>;
  texts?: Record<string, string>;
  sounds?: Record<string, { sound: unknown; duration: number }>;
  clips?: Record<string, Omit<Partial<AnimationClip>, 'id'>>;
  /** The picture at a path, made from the bundle's table and its folder rules. */
  picture?(path: string): Picture | undefined;
  /** Every picture path that the table names, for folder loads. */
  picturePaths?(): Iterable<string>;
}

/** One lazily loaded bundle. A sprite frame may be asked for with or without the ending "/spriteFrame". */
export interface Bundle {
  readonly name: string;
  load<T extends Asset>(path: string, type: AssetType<T> | null, done: Done<T>): void;
  loadDir<T extends Asset>(
    folder: string,
    type: AssetType<T> | null,
    progress: Progress | null,
    done: Done<T[]>,
  ): void;
  get<T extends Asset>(path: string, type?: AssetType<T> | null): T | null;
  release(path: string, type?: AssetType<Asset> | null): void;
  /** Paths under a folder. */
  list(folder: string, type?: AssetType<Asset> | null): string[];
}

/** The game's bundles by name. */
export interface Assets {
  /** Tells how each bundle is loaded; called once by the launch code. */
  install(bundles: Record<string, () => Promise<{ default: BundleContent }>>): void;
  /** The bundle, if it is loaded. */
  bundle(name: string): Bundle | null;
  loadBundle(name: string, done: Done<Bundle>): void;
  removeBundle(name: string): void;
  /** Loads from any address; `as` names the kind when the address has no extension. */
  loadRemote<T extends Asset>(url: string, options: { ext?: string } | null, done: Done<T>): void;
  releaseById(id: string): void;
  /** Everything loaded so far, by id. */
  readonly cache: ReadonlyMap<string, Asset>;
}
