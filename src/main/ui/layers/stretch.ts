import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';

/** Makes a node fill its parent at any size. */
export function stretch(node: Node): void {
  (node.getComponent(Edges) ?? node.addComponent(Edges)).stretch();
}
