import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The rewards of time-limited rankings. */
export class TimeLimitedRankRewardConfig extends SearchableConfigs<'TimeLimitedRankReward'> {
  /** The rewards of one ranking. */
  GetGroupTypeArrConfig(rankId: string | number): ConfigRow<'TimeLimitedRankReward'>[] {
    return this.rowsWith('rank_id', rankId);
  }
}
