import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';

const TAG = 1;

/** Draws the eye to a changed value: the node jumps to `scale` and springs back to 1. */
export function punch(node: Node, scale: number): void {
  Tween.stopAll(node, TAG);
  node.setScale(scale);
  tween(node).tag(TAG).to(0.35, { scaleX: 1, scaleY: 1 }, { easing: 'backOut' }).start();
}
