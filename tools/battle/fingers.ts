// Taps like a player's: only what a finger would reach on the screen as it stands.
import { input, nodeAt } from '#engine/input';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';

/** Parts of a node's width and height at which a finger tries it. A list or a dialog may cover its middle. */
const SPOTS: readonly [number, number][] = [
  [0.5, 0.5],
  [0.5, 0.15],
  [0.5, 0.85],
  [0.15, 0.5],
  [0.85, 0.5],
];

/** Returns every live node that listens to taps, from back to front, whether or not something covers it. */
export function touchables(from: Node = stage.root): Node[] {
  if (!from.active) return [];
  const own = from !== stage.root && hears(from) ? [from] : [];
  return [...own, ...from.children.flatMap((child) => touchables(child))];
}

const hears = (node: Node): boolean => node.hasListener('touch-end') || node.hasListener('touch-start');

/** Returns a point on the screen where a tap reaches the node or a part of it. */
export function reach(node: Node): Point | undefined {
  for (const [right, up] of SPOTS) {
    const point = node.toWorld((right - node.anchorX) * node.width, (up - node.anchorY) * node.height);
    if (!stage.root.contains(point.x, point.y)) continue;
    const touched = nodeAt(stage.root, point.x, point.y);
    if (touched === node || touched?.isChildOf(node)) return point;
  }
  return undefined;
}

/** Taps the node, and returns false if no finger can reach it. */
export function tapOn(node: Node): boolean {
  stage.settle();
  const point = reach(node);
  if (!point) return false;
  input.touchStart(1, point.x, point.y);
  input.touchEnd(1, point.x, point.y);
  return true;
}
