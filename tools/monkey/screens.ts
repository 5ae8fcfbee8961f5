import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';

/** Returns the names from a node's screen down to the node. Equal cells of a list share their path. */
export function pathOf(node: Node): string {
  const names: string[] = [];
  for (let at: Node | null = node; at && at.parent !== Core.gui.root; at = at.parent) names.unshift(at.name);
  return names.join('/');
}

/** Returns the names of the open screens, from back to front. */
export function openScreens(): string[] {
  const { ui, popup, dialog, system } = Core.gui;
  return [ui, popup, dialog, system]
    .flatMap((layer) => layer.children)
    .flatMap((screen) => (screen.isLive ? screen.name : []));
}
