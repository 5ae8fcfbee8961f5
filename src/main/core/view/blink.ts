import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';

/** Fades a node down to `opacity`, holds it there and fades it back, until `stopBlinking`. */
export function blink(node: Node, opacity: number, hold: number, fadeSeconds = 0.7): void {
  tween(node).to(fadeSeconds, { opacity }).delay(hold).to(fadeSeconds, { opacity: 255 }).forever().start();
}

export function stopBlinking(node: Node): void {
  Tween.stopAll(node);
  node.opacity = 255;
}
