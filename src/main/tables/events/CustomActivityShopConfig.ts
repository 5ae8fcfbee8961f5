import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The order type used for these offers. */
const ORDER_TYPE = 14;

/** Activity offers whose contents the player chooses. */
export class CustomActivityShopConfig extends SearchableConfigs<'CustomActivityShop'> {
  // Nothing calls the members below

  /** Sets the order type on the returned rows, modifying the table's own rows. */
  GetConfigsByActivityType(activityType: string | number): ConfigRow<'CustomActivityShop'>[] {
    const offers = this.rowsWith('activityType', activityType);
    for (const offer of offers) offer.type = ORDER_TYPE;
    return offers;
  }
}
