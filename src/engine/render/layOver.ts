import type { Node } from '#engine/Node';
import { screen } from '#engine/screen';

/** Positions a DOM element exactly over a node. Returns the pixels per point of the node. */
export function layOver({ style }: HTMLElement, node: Node): number {
  const { scale, barX, barY, height } = screen;
  const corner = node.toWorld(-node.anchorX * node.width, (1 - node.anchorY) * node.height);
  const size = node.world.a * scale;
  style.left = `${barX + corner.x * scale}px`;
  style.top = `${barY + (height - corner.y) * scale}px`;
  style.width = `${node.width * size}px`;
  style.height = `${node.height * size}px`;
  return size;
}
