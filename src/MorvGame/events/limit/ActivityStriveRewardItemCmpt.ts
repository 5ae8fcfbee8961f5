import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showStacks } from '#game/activity/tasks/showStacks';
import { frameCell } from '#game/events/limit/frameCell';
import { ShopCell } from '#game/shop/ShopCell';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** The rewards of a range of ranks. Its owner writes `rankText`. */
export class ActivityStriveRewardItemCmpt extends ShopCell {
  declare _params: ConfigRow<'LimitRankingSingleReward'>;
  rankText: Label;
  list1: Node;
  playerHeadK: Prefab;
  /** One for each of the first three places, and one for the rest. */
  cups: Node[] = [];

  show(): void {
    const { reward, frame, limit } = this._params;
    const place = Math.min(limit || this.cups.length, this.cups.length);
    for (const [i, cup] of this.cups.entries()) cup.active = i + 1 === place;
    showStacks(
      this.list1,
      reward.filter((entry) => !('type' in entry)),
    );
    if (frame) this.list1.insertChild(frameCell(this.playerHeadK, frame), 0);
  }
}
