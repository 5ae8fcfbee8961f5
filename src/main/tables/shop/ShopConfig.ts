import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Goods that are sold in their own UI instead of the shop list. */
const SOLD_ELSEWHERE = ['6001', '3001', '3002'];

/** The goods of the shops. */
export class ShopConfig extends SearchableConfigs<'Shop'> {
  GetTypeArrConfig(type: string | number): ConfigRow<'Shop'>[] {
    return this.rowsWith('type', type).filter(({ _id }) => !SOLD_ELSEWHERE.includes(_id));
  }
}
