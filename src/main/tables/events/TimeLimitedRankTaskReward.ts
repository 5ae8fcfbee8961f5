/*
 * Selects the task rewards that belong to both an event template and one of its cycles.
 */
import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The task rewards of time-limited rankings, cycle by cycle. */
export class TimeLimitedRankTaskReward extends SearchableConfigs<'TimeLimitedRankTaskReward'> {
  GetCycleArrConfig(
    templateId: string | number,
    cycle: string | number,
  ): ConfigRow<'TimeLimitedRankTaskReward'>[] {
    // The result is an empty array when no row of the template has this cycle.
    return this.rowsWith('templateId', templateId).filter((row) => looseEquals(row.cycle, cycle));
  }
}
