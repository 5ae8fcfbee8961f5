import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';
import { stretch } from '#main/ui/layers/stretch';
import { SafeArea } from '#main/ui/older/SafeArea';

/** Returns the new component, or null if the node is gone or has one already. */
export function ensureSafeArea(node: Node | null, symmetric = true): SafeArea | null {
  if (!node?.isValid || node.getComponent(SafeArea)) return null;
  if (!node.getComponent(Edges)) stretch(node);
  const area = node.addComponent(SafeArea);
  area.symmetric = symmetric;
  area.fit();
  return area;
}

/** Returns whether a prefab is a screen, not a piece of one. */
export function isMainUIPrefab(path: string): boolean {
  const isPiece = /^(?:Sprite|Widget|hotupdate|guide)\//.test(path) || /Item(?:New|buy|Box)?$/i.test(path);
  return !!path && !isPiece;
}

/** Screens bind themselves to `SafeAreaMgr` instead. */
export function tryApplySafeArea(_node: Node, _path: string): void {}
