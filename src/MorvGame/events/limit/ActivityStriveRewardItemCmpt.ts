/*
 * Shows one tier's rewards and puts an avatar frame, if the tier has one, before them.
 */
import type { Prefab } from '#engine/assets';
import { frameCell } from '#game/events/limit/frameCell';
import { RankTierRow } from '#game/events/shared/RankTierRow';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** The rewards of a range of ranks. Its owner writes `rankText`. */
export class ActivityStriveRewardItemCmpt extends RankTierRow {
  declare _params: ConfigRow<'LimitRankingSingleReward'>;
  playerHeadK: Prefab;

  show(): void {
    const { reward, frame, limit } = this._params;
    this.showTier(
      limit,
      reward.filter((entry) => !('type' in entry)),
    );
    // Inserted after `showTier`, at index 0, so the frame stands ahead of what is already in the
    // list.
    if (frame) this.list1.insertChild(frameCell(this.playerHeadK, frame), 0);
  }
}
