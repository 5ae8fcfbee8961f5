/*
 * Finds ranking rewards by rank type, optionally narrowed by a second ranking type that a row may
 * leave open.
 */
import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Rewards by ranking position. */
export class RankRewardConfig<
  Name extends 'LimitRankSingleReward' | 'LimitRankingSingleReward',
> extends SearchableConfigs<Name> {
  GetRankTypeConfig(type: string | number): ConfigRow<Name>[] {
    return this.rowsWith('type', type);
  }

  /** A row without a rank type matches every rank type. */
  GetRankTypeOrRankingTypeConfig(type: string | number, rankingType: string | number): ConfigRow<Name>[] {
    // The string "0" is truthy, so `!own` alone would miss it; the comparison with 0 treats such a
    // row as open too.
    return this.GetRankTypeConfig(type).filter(
      ({ rankingType: own }) => !own || looseEquals(own, 0) || looseEquals(own, rankingType),
    );
  }
}
