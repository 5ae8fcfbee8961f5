import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Tasks of an event that unlocks some of them each day. */
export class DayTaskConfig<
  Name extends 'SevenDaysTask' | 'GemCarnivalTask' | 'HeroCarnivalTask',
> extends SearchableConfigs<Name> {
  /** Returns the table's own rows, not copies, so a caller's "done" flag on a task persists. */
  GetDaysArrConfig(day: string | number): ConfigRow<Name>[] {
    return this.rowsWith('taskDay', day);
  }
}
