import type { FundName } from '#main/tables/shop/fundTables';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The levels of one fund with their rewards. */
export class FundConfig extends ConfigsBase<FundName> {
  getArr(): Map<string, ConfigRow<FundName>> {
    return this.getALL();
  }
}
