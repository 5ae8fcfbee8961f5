import { PricedConfigs } from '#main/tables/shop/PricedConfigs';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** The offers of limited activities. */
export class LimitTimeShopConfig extends PricedConfigs<'LimitTimeShop'> {
  // Nothing calls the members below

  GetLimitTypeConfig(type: string | number): ConfigRow<'LimitTimeShop'>[] {
    return this.rowsWith('type', type);
  }
}
