import type { Node } from '#engine/Node';
import { LAST_PAID_RANK } from '#game/events/races/TimeLimitActivityMgr';
import { RankTierRow } from '#game/events/shared/RankTierRow';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** The rewards of a range of a race's ranks. */
export class activityRankRewardItemCmpt extends RankTierRow {
  declare _params: ConfigRow<'TimeLimitedRankReward'>;
  /** The rank whose tier is marked as the own one. */
  ownRank = 0;
  ownMark: Node;

  show(): void {
    const { rank_min: from, rank_max: to, reward } = this._params;
    const ranks = from === to ? from : to >= LAST_PAID_RANK ? `${from}+` : `${from} - ${to}`;
    this.rankText.string = textByIndex(Caption.rank, ranks);
    this.ownMark.active = from <= this.ownRank && this.ownRank <= to;
    this.showTier(from, reward);
  }
}
