import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The levels of one fund with their rewards. */
export class FundConfig extends ConfigsBase {
  getArr(): Map<string, ConfigRow> {
    return this.getALL();
  }
}
