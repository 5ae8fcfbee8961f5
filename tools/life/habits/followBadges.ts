import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { touchables } from '../../battle/fingers';
import { listAround } from '../Person';
import type { Habit } from './Habit';

/** The red dot, and the green arrow on what can be upgraded or is better than what is worn. */
const MARKS = new Set(['badge', 'up']);

/** Taps what carries a mark that calls for the player, and scrolls to it if necessary. */
export const followBadges: Habit = {
  async act(player) {
    const inReach = new Set(player.reachable);
    const buttons = touchables().filter((node) => !node.getComponent(ScrollView));
    for (const mark of marksOn(stage.root)) {
      const button = buttonOf(mark, buttons);
      if (!button || !player.isWorthTrying(button)) continue;
      const isListed = inReach.has(listAround(button)!);
      if (inReach.has(button) || (isListed && (await player.bringIntoView(button))))
        return player.tryOut(button);
    }
    return false;
  },
};

function marksOn(node: Node): Node[] {
  if (!node.active) return [];
  if (MARKS.has(node.getComponent(Sprite)?.frame?.name ?? '')) return [node];
  return node.children.flatMap(marksOn);
}

/** A mark is on its button or beside it. */
function buttonOf(mark: Node, buttons: readonly Node[]): Node | undefined {
  for (let node = mark.parent; node; node = node.parent) {
    const inside = buttons.filter((button) => button === node || button.isChildOf(node!));
    if (inside.length > 0) return inside[0] === node || inside.length === 1 ? inside[0] : undefined;
  }
  return undefined;
}
