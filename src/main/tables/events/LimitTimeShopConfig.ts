import { PricedConfigs } from '#main/tables/shop/PricedConfigs';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** The offers of limited activities. */
export class LimitTimeShopConfig extends PricedConfigs {
  GetLimitTypeConfig(type: string | number): ConfigRow[] {
    return this.rowsWith('type', type);
  }
}
