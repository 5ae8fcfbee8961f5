import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Tasks of an event that opens some of them each day. */
export class DayTaskConfig<
  Name extends 'SevenDaysTask' | 'GemCarnivalTask' | 'HeroCarnivalTask',
> extends SearchableConfigs<Name> {
  /** The table's own rows: who marks a task as done finds the mark again. */
  GetDaysArrConfig(day: string | number): ConfigRow<Name>[] {
    return this.rowsWith('taskDay', day);
  }
}
