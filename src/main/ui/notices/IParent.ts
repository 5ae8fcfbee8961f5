import type { Node } from '#engine/Node';

/** Reclaims the nodes of finished messages. The kind is 1 for a toast, 2 for a rolling notice. */
export interface IParent {
  childHide(node: Node, kind: 1 | 2): void;
}
