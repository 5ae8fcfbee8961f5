import type { ConfigRow } from '#main/tables/ConfigRow';
import { ConfigsBase } from '#main/tables/ConfigsBase';

/** Rows that are asked for all at once, by id. */
export class BreachLevelConfigs extends ConfigsBase {
  GetAll(): Readonly<Record<string, ConfigRow>> {
    return this.map;
  }

  getAllCount(): number {
    return this.Count;
  }
}
