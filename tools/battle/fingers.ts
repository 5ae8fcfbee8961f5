// Taps like a player's: only what a finger would reach on the screen as it stands.
import { catches, input, nodeAt } from '#engine/input';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { HoleMask } from '#engine/widgets/HoleMask';
import { Mask } from '#engine/widgets/Mask';

/** Parts of a node's width and height at which a finger tries it. A list or a dialog may cover its middle. */
const SPOTS: readonly [number, number][] = [
  [0.5, 0.5],
  [0.5, 0.15],
  [0.5, 0.85],
  [0.15, 0.5],
  [0.85, 0.5],
];

/** Returns every live node that listens to taps, from back to front, whether or not something covers it. */
export function touchables(from: Node = stage.root, all: Node[] = []): Node[] {
  if (!from.active) return all;
  if (from !== stage.root && hears(from)) all.push(from);
  for (const child of from.children) touchables(child, all);
  return all;
}

const hears = (node: Node): boolean => node.hasListener('touch-end') || node.hasListener('touch-start');

/** Returns what a finger can reach, from back to front. For all nodes at once this is faster than `reach`. */
export function reachables(): Node[] {
  const obstacles: Obstacle[] = [];
  addObstacles(obstacles, stage.root, []);
  const at = (x: number, y: number) => obstacles.find((each) => each.isHit(x, y))?.node ?? null;
  return touchables().filter((node) => reach(node, at));
}

/** A node that stops fingers, as it stands in one frame. */
class Obstacle {
  private readonly box = this.node.worldBox;

  constructor(
    readonly node: Node,
    private readonly masks: readonly Node[],
  ) {}

  isHit(x: number, y: number): boolean {
    const { node, box, masks } = this;
    if (x < box.left || x > box.right || y < box.bottom || y > box.top) return false;
    return node.contains(x, y) && masks.every((mask) => mask.contains(x, y)) && !HoleMask.opens(node, x, y);
  }
}

/** Adds all that stops a finger, from front to back. */
function addObstacles(all: Obstacle[], node: Node, outerMasks: readonly Node[]): void {
  if (!node.active) return;
  const masks = node.getComponent(Mask)?.enabled ? [...outerMasks, node] : outerMasks;
  for (let i = node.children.length - 1; i >= 0; i--) addObstacles(all, node.children[i], masks);
  if (catches(node)) all.push(new Obstacle(node, masks));
}

/** Returns a point on the screen where a tap reaches the node or a part of it. */
export function reach(node: Node, at = touchedAt): Point | undefined {
  for (const [right, up] of SPOTS) {
    const point = node.toWorld((right - node.anchorX) * node.width, (up - node.anchorY) * node.height);
    if (!stage.root.contains(point.x, point.y)) continue;
    const touched = at(point.x, point.y);
    if (touched === node || touched?.isChildOf(node)) return point;
  }
  return undefined;
}

const touchedAt = (x: number, y: number) => nodeAt(stage.root, x, y);

/** Taps the node, and returns false if no finger can reach it. */
export function tapOn(node: Node): boolean {
  stage.settle();
  const point = reach(node);
  if (!point) return false;
  input.touchStart(1, point.x, point.y);
  input.touchEnd(1, point.x, point.y);
  return true;
}
