import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The goods of the New Year Beast shop. */
export class NianShopConfig extends SearchableConfigs<'NianShop'> {
  // Nothing calls the members below

  GetArrTypeByIdConfig(type: string | number): ConfigRow<'NianShop'>[] {
    return this.rowsWith('type', type);
  }
}
