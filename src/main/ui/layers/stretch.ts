import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';

/** Makes a node cover its parent, whatever size that takes. */
export function stretch(node: Node): void {
  (node.getComponent(Edges) ?? node.addComponent(Edges)).stretch();
}
