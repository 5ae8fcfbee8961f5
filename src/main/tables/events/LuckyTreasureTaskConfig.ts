import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The tasks of the lucky treasure by event template. */
export class LuckyTreasureTaskConfig extends SearchableConfigs<'LuckyTreasureTask'> {
  GetDaysArrConfig(templateId: string | number): ConfigRow<'LuckyTreasureTask'>[] {
    return this.rowsWith('templateId', templateId);
  }
}
