import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';

/** Swells a node of scale 1 once. */
export function pulse(node: Node): void {
  Tween.stopAll(node);
  node.setScale(1);
  tween(node).to(0.15, { scaleX: 1.2, scaleY: 1.2 }).to(0.15, { scaleX: 1, scaleY: 1 }).start();
}
