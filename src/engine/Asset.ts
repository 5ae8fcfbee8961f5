import type { MotionTrack } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';

/** A resource loaded from a bundle. `id` is unique for the session. */
export class Asset {
  readonly id: string;

  /** `name` is the last segment of the path. */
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

/** A picture. The renderer rasterises it into a texture when it is first shown. */
export class SpriteFrame extends Asset {
  picture: Picture;
  width = 0;
  height = 0;
  /** Set instead of `picture` for a remote image. */
  url?: string;
}

/** A sound as synthesiser parameters; music is a list of notes. */
export class AudioClip extends Asset {
  sound: unknown;
  /** Seconds. */
  duration = 0;
}

/** A sequence of frames or a motion of the node, with optional events. */
export class AnimationClip extends Asset {
  /** Seconds. */
  duration = 0;
  loop = false;
  frames: readonly SpriteFrame[] = [];
  motion: readonly MotionTrack[] = [];
  events: readonly { time: number; method: string; args: readonly unknown[] }[] = [];
}

export type AssetType<T extends Asset> = new (bundle: string, path: string, name?: string) => T;
