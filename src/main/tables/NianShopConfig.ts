import type { ConfigRow } from '#main/tables/ConfigRow';
import { SearchableConfigs } from '#main/tables/SearchableConfigs';

/** The goods of the new-year beast. */
export class NianShopConfig extends SearchableConfigs {
  GetArrTypeByIdConfig(type: string | number): ConfigRow[] {
    return this.rowsWith('type', type);
  }
}
