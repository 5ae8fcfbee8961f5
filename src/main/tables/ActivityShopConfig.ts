/*
 * Selects the rows whose activityType matches the given one, using the search of the base class.
 */
import type { ConfigRow } from '#main/tables/ConfigRow';
import { SearchableConfigs } from '#main/tables/SearchableConfigs';

/** The offers of activities. */
export class ActivityShopConfig extends SearchableConfigs {
  GetTypeArrConfig(activityType: string | number): ConfigRow[] {
    return this.rowsWith('activityType', activityType);
  }
}
