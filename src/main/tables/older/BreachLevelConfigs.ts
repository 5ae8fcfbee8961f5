import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** A table whose rows are fetched all together, keyed by id. */
export class BreachLevelConfigs<Name extends 'ExchangeTicket' | 'BreachLevel'> extends ConfigsBase<Name> {
  GetAll(): Readonly<Record<string, ConfigRow<Name>>> {
    return this.map;
  }

  getAllCount(): number {
    return this.Count;
  }
}
