import { Edges } from '#engine/Edges';
import type { Node } from '#engine/Node';

/** Makes a node cover its parent, whatever size that takes. */
export function stretch(node: Node): void {
  (node.getComponent(Edges) ?? node.addComponent(Edges)).stretch();
}
