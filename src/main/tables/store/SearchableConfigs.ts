import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** An untyped table that finds rows by a column. The number 5 and the text "5" are the same value. */
export class SearchableConfigs extends ConfigsBase {
  GetAllConfig(): ConfigRow[] {
    return this.GetArrConfig();
  }

  protected rowsWith(column: string, value: unknown): ConfigRow[] {
    return this.GetArrConfig().filter((row) => looseEquals(row[column], value));
  }

  protected firstWith(column: string, value: unknown): ConfigRow | undefined {
    for (const id in this.map) if (looseEquals(this.map[id][column], value)) return this.map[id];
    return undefined;
  }

  protected lastWith(column: string, value: unknown): ConfigRow | undefined {
    return this.rowsWith(column, value).at(-1);
  }
}
