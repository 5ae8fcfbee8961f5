import { nodeAt } from '#engine/input';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Touch } from '#engine/Touch';
import { TouchPasser } from '#engine/widgets/TouchPasser';
import { Core } from '#main/core/Core';

/** Returns the middle of a node in world space, wherever its anchor is. */
export function middleOf(node: Node): Point {
  return node.toWorld((0.5 - node.anchorX) * node.width, (0.5 - node.anchorY) * node.height);
}

/** Whether a node is off screen, or under another screen. */
export function isCovered(node: Node): boolean {
  const { x, y } = middleOf(node);
  const { guide, notify } = Core.gui;
  if (!stage.root.contains(x, y)) return true;
  for (let at = screenOf(node); at.parent; at = at.parent) {
    const above = at.parent.children.slice(at.siblingIndex + 1);
    if (above.some((other) => other !== guide && other !== notify && liesOver(other, x, y))) return true;
  }
  return false;
}

/** Takes a screen or a layer of them. One that lets touches through for a moment covers a node all the same. */
function liesOver(above: Node, x: number, y: number): boolean {
  if (!above.active) return false;
  return [above, ...above.children].some(isPassing) || !!nodeAt(above, x, y);
}

const isPassing = (screen: Node) => screen.active && !!screen.getComponent(TouchPasser)?.isPassing;

/** A target that takes no touches itself, such as a mark over a card, is hit through what lies under it. */
export function isTapOn(target: Node, touch: Touch): boolean {
  if (touch.path.includes(target)) return true;
  return target.contains(touch.x, touch.y) && !touch.path.includes(Core.gui.guide);
}

/** Returns the ancestor that is a child of a layer. */
function screenOf(node: Node): Node {
  let screen = node;
  while (screen.parent && screen.parent.parent !== Core.gui.root) screen = screen.parent;
  return screen;
}
