import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showStacks } from '#game/activity/tasks/showStacks';
import { ShopCell } from '#game/shop/ShopCell';
import { textByIndex } from '#main/lang/textByKey';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** The rewards of a range of ranks. */
export class activityRankRewardItemCmpt extends ShopCell {
  declare _params: ConfigRow<'TimeLimitedRankReward'>;
  /** The rank whose tier is marked as the own one. */
  ownRank = 0;
  title: Label;
  itemList: Node;
  ownMark: Node;
  /** One for each of the first three places, and one for the rest. */
  cups: Node[] = [];

  show(): void {
    const { rank_min: from, rank_max: to, reward } = this._params;
    this.title.string = textByIndex(212, from === to ? from : `${from}~${to}`);
    this.ownMark.active = from <= this.ownRank && this.ownRank <= to;
    for (const [i, cup] of this.cups.entries()) cup.active = i + 1 === Math.min(from, this.cups.length);
    showStacks(this.itemList, reward);
  }
}
