import type { Node } from '#engine/Node';

// In a module of its own, since the screenshot tool's page can't load the test runner.

/** Whether the node is visible to the player. */
export function isShown(node: Node | null | undefined): boolean {
  for (let at: Node | null | undefined = node; at; at = at.parent)
    if (!at.active || at.opacity === 0) return false;
  return !!node?.isLive;
}
