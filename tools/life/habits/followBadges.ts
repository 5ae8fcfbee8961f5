import type { Node } from '#engine/Node';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import type { Habit } from './Habit';

/** Taps what carries a red dot. */
export const followBadges: Habit = {
  async act(player) {
    const reachable = new Set(player.reachable);
    for (const node of reachable) {
      if (!node.getComponent(ScrollView) && hasBadge(node, reachable) && player.isWorthTrying(node))
        return player.tryOut(node);
    }
    return false;
  },
};

/** Whether a red dot shows on the node itself, and not on another button inside it. */
function hasBadge(node: Node, buttons: ReadonlySet<Node>): boolean {
  return node.children.some(
    (child) =>
      child.active &&
      !buttons.has(child) &&
      (child.getComponent(Sprite)?.frame?.name === 'badge' || hasBadge(child, buttons)),
  );
}
