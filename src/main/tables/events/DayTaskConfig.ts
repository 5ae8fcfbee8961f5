import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Tasks of an event that opens some of them each day. */
export class DayTaskConfig extends SearchableConfigs {
  /** The table's own rows: who marks a task as done finds the mark again. */
  GetDaysArrConfig(day: string | number): ConfigRow[] {
    return this.rowsWith('taskDay', day);
  }
}
