import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The offers of activities. */
export class ActivityShopConfig extends SearchableConfigs {
  GetTypeArrConfig(activityType: string | number): ConfigRow[] {
    return this.rowsWith('activityType', activityType);
  }
}
