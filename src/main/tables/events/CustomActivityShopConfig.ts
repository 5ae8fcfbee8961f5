import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The kind under which orders for these offers are placed. */
const ORDER_TYPE = 14;

/** The offers of activities whose content the player puts together. */
export class CustomActivityShopConfig extends SearchableConfigs<'CustomActivityShop'> {
  /** The rows keep the order type that they are given here. */
  GetConfigsByActivityType(activityType: string | number): ConfigRow<'CustomActivityShop'>[] {
    const offers = this.rowsWith('activityType', activityType);
    for (const offer of offers) offer.type = ORDER_TYPE;
    return offers;
  }
}
