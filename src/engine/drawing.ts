import type { Node } from '#engine/Node';
import type { Wanted, WarmPictures, WarmProgress } from '#engine/warmPictures';

/** Dirty flags: what changed on a node since it was last drawn. */
export const Change = { Transform: 1, Tree: 2, Visibility: 4, Content: 8, Look: 16 } as const;

/** The dirty nodes for the renderer's next frame. Nothing is collected without a renderer. */
export const drawing = {
  enabled: false,
  changed: [] as Node[],
  /** Called for every destroyed node, so the renderer can release its resources. */
  destroyed: undefined as ((node: Node) => void) | undefined,
  /** The renderer's side of `warmPictures`. */
  warm: undefined as ((wanted: Wanted, onProgress: WarmProgress) => Promise<WarmPictures>) | undefined,
  /** The memory that textures take on the GPU. */
  textureBytes: undefined as (() => number) | undefined,
};
