import type { Node } from '#engine/Node';
import type { Wanted, WarmPictures, WarmProgress } from '#engine/warmPictures';

/** Dirty flags: what changed on a node since it was last drawn. `Visibility` is that of its `active` flag. */
export const Change = { Tree: 1, Visibility: 2, Content: 4 } as const;

/** The dirty nodes for the renderer's next frame. Nothing is collected without a renderer. */
export const drawing = {
  enabled: false,
  changed: [] as Node[],
  /** Whether a node in the scene has moved or looks different. Most do in every frame, so they aren't listed. */
  hasMoved: false,
  /** Called for every destroyed node, so the renderer can release its resources. */
  destroyed: undefined as ((node: Node) => void) | undefined,
  /** The renderer's side of `warmPictures`. */
  warm: undefined as ((wanted: Wanted, onProgress: WarmProgress) => Promise<WarmPictures>) | undefined,
  /** The memory that textures take on the GPU. */
  textureBytes: undefined as (() => number) | undefined,
};
