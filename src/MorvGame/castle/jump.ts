import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';

/** Makes a value that has just grown swell for a moment. */
export function jump(node: Node): void {
  Tween.stopAll(node);
  tween(node)
    .to(0.1, { scaleX: 1.35, scaleY: 1.35 })
    .to(0.3, { scaleX: 1, scaleY: 1 }, { easing: 'backOut' })
    .start();
}
