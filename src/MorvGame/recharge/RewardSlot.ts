import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import type { ItemStack } from '#game/recharge/offerLists';
import { showClaimedStamp } from '#game/shop/wordArt';
import { UICell } from '#main/ui/UICell';

export interface SlotState {
  isClaimed: boolean;
  /** Whether the player has the track or tier. */
  isOwned: boolean;
  isReached: boolean;
}

/** One track's reward in a row of the pass or of a fund. */
export class RewardSlot extends UICell {
  item: ItemCmpt;
  claimedMark: Node;
  stamp: Sprite;
  lock: Node;
  claimTag: Node;
  /** Takes the cell's taps while they claim or buy. Otherwise the cell describes its reward. */
  cover: Node;

  showItem(stack: ItemStack | undefined): void {
    this.item.node.active = !!stack;
    if (stack) this.item.showReward(stack.id, stack.count);
  }

  showState({ isClaimed, isOwned, isReached }: SlotState): void {
    const isWaiting = isOwned && isReached && !isClaimed;
    this.claimedMark.active = isClaimed;
    this.lock.active = !isOwned;
    this.claimTag.active = isWaiting;
    this.cover.active = isWaiting || !isOwned;
    if (this.item.effect2) this.item.effect2.active = isWaiting;
    if (isClaimed) showClaimedStamp(this.stamp);
  }
}
