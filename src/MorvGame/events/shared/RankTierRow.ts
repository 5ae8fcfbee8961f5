import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { type RewardStack, showStacks } from '#game/activity/tasks/showStacks';
import { ShopCell } from '#game/shop/ShopCell';

/** Base of the rewards of a range of ranks. `rankTierRow` lays it out. */
export abstract class RankTierRow extends ShopCell {
  rankText: Label;
  list1: Node;
  /** One for each of the first three places, and one for the rest. */
  cups: Node[] = [];

  /** A tier without a place gets the cup of the rest. */
  protected showTier(place: number | undefined, rewards: readonly RewardStack[]): void {
    const { length } = this.cups;
    for (const [i, cup] of this.cups.entries()) cup.active = i + 1 === Math.min(place || length, length);
    showStacks(this.list1, rewards);
  }
}
