import type { Node } from '#engine/Node';
import type { Wanted, WarmPictures, WarmProgress } from '#engine/warmPictures';

/** What changed on a node since it was last drawn. */
export const Change = { Transform: 1, Tree: 2, Visibility: 4, Content: 8, Look: 16 } as const;

/** The nodes that a renderer has to look at in the next frame. Nothing gathers without a renderer. */
export const drawing = {
  enabled: false,
  changed: [] as Node[],
  /** Called with every node that leaves for good, so that its pictures can be given back. */
  destroyed: undefined as ((node: Node) => void) | undefined,
  /** The renderer's side of `warmPictures`. */
  warm: undefined as ((wanted: Wanted, onProgress: WarmProgress) => Promise<WarmPictures>) | undefined,
};
