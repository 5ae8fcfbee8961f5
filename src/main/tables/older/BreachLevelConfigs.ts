import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** Rows that are asked for all at once, by id. */
export class BreachLevelConfigs extends ConfigsBase {
  GetAll(): Readonly<Record<string, ConfigRow>> {
    return this.map;
  }

  getAllCount(): number {
    return this.Count;
  }
}
