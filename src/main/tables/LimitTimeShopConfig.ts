/*
 * Selects offers by their `type` column through the inherited `rowsWith`.
 */
import type { ConfigRow } from '#main/tables/ConfigRow';
import { PricedConfigs } from '#main/tables/PricedConfigs';

/** The offers of limited activities. */
export class LimitTimeShopConfig extends PricedConfigs {
  GetLimitTypeConfig(type: string | number): ConfigRow[] {
    return this.rowsWith('type', type);
  }
}
