import { nodeAt } from '#engine/input';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { EditBox } from '#engine/widgets/EditBox';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';

/** A snapshot of one live node, for tests and tools outside the game. */
export interface NodeInfo {
  name: string;
  /** Names from the root down, joined by "/". */
  path: string;
  /** The text of the node's own label, rich text or edit box; "" if it has none. */
  text: string;
  /** In CSS pixels of the window. */
  box: { x: number; y: number; width: number; height: number };
  /** Whether a touch in the middle of the box would reach this node, or the button that it is part of. */
  reachable: boolean;
}

/** Returns all live nodes from back to front, as plain copies. */
export function liveNodes(): NodeInfo[] {
  return stage.root.children.flatMap((node) => describe(node, node.name));
}

function describe(node: Node, path: string): NodeInfo[] {
  if (!node.active) return [];
  const { left, right, top, bottom } = node.worldBox;
  const { scale, barX, barY, height } = screen;
  const box = {
    x: barX + left * scale,
    y: barY + (height - top) * scale,
    width: (right - left) * scale,
    height: (top - bottom) * scale,
  };
  const reachable = isReachable(node, (left + right) / 2, (top + bottom) / 2);
  return [
    { name: node.name, path, text: textOf(node), box, reachable },
    ...node.children.flatMap((child) => describe(child, `${path}/${child.name}`)),
  ];
}

function isReachable(node: Node, x: number, y: number): boolean {
  if (x < 0 || y < 0 || x > screen.width || y > screen.height) return false;
  const touched = nodeAt(stage.root, x, y);
  return !!touched && touched !== stage.root && (isWithin(touched, node) || isWithin(node, touched));
}

function isWithin(node: Node | null, ancestor: Node): boolean {
  return !!node && (node === ancestor || isWithin(node.parent, ancestor));
}

function textOf(node: Node): string {
  const plain = node.getComponent(EditBox) ?? node.getComponent(Label);
  return String(plain?.string ?? node.getComponent(RichText)?.plainText ?? '');
}
