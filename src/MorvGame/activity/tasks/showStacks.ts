import { Node } from '#engine/Node';
import { addRewardCell, type CellOptions, type RewardEntry } from '#game/shop/rewardCell';

export type RewardStack = RewardEntry;

/** The side of an item cell. */
const CELL = 154;

/**
 * Refills a list with reward cells, leaving out negative counts. Each cell gets its place at once, so cells
 * that load late keep their order and those of an earlier drawing are dropped.
 */
export function showStacks(
  list: Node,
  stacks: readonly RewardStack[] = [],
  optionsOf?: (index: number) => CellOptions,
): void {
  list.destroyAllChildren();
  for (const [i, stack] of stacks.entries()) {
    if ((stack.count ?? 0) >= 0) addRewardCell(addPlace(list), stack, optionsOf?.(i));
  }
}

/** Appends the place for one cell to a list. */
export function addPlace(list: Node): Node {
  const place = new Node('place');
  place.setSize(CELL, CELL);
  list.addChild(place);
  return place;
}
