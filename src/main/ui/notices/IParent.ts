import type { Node } from '#engine/Node';

/** Takes the nodes of passing texts back when they have finished: 1 for a toast, 2 for a rolling notice. */
export interface IParent {
  childHide(node: Node, kind: 1 | 2): void;
}
