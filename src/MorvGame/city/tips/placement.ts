import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { screen } from '#engine/screen';

const within = (value: number, reach: number) => Math.max(-reach, Math.min(reach, value));

/** Returns a node's position relative to the screen's centre, with x no further out than `reach`. */
export function fromCentre(node: Node, reach: number): Point {
  const { x, y } = node.worldPosition;
  return { x: within(x - screen.width / 2, reach), y: y - screen.height / 2 };
}

/** Centres a tip's card on a point, moving it just enough to keep it on the screen. */
export function placeOnScreen(card: Node, x: number, y: number): void {
  card.setPosition(within(x, (screen.width - card.width) / 2), within(y, (screen.height - card.height) / 2));
}
