/*
 * Finds the offers of one activity type in either of two tables; `Name` selects the table and with
 * it the type of the returned rows.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The offers of activities. */
export class ActivityShopConfig<
  Name extends 'TimeLimitedRankPayShop' | 'GiftEvent',
> extends SearchableConfigs<Name> {
  GetTypeArrConfig(activityType: string | number): ConfigRow<Name>[] {
    return this.rowsWith('activityType', activityType);
  }
}
