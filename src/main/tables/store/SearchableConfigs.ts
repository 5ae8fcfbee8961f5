/*
 * Adds column searches over the row copies that `ConfigsBase` holds, for subclasses to build their
 * lookups on. Matches come in map order, integer ids ascending and then the others, so that order
 * decides which of several matching rows is first or last.
 */
import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';
import type { TableName, Tables } from '#main/tables/store/Tables';

/** A table that can be searched by column. Comparison is loose: 5 equals "5". */
export class SearchableConfigs<Name extends TableName> extends ConfigsBase<Name> {
  protected rowsWith(column: keyof Tables[Name], value: unknown): ConfigRow<Name>[] {
    return this.GetArrConfig().filter((row) => looseEquals(row[column], value));
  }

  protected firstWith(column: keyof Tables[Name], value: unknown): ConfigRow<Name> | undefined {
    // Stops at the first match, whereas `lastWith` filters the whole table before taking its last
    // match.
    for (const id in this.map) if (looseEquals(this.map[id][column], value)) return this.map[id];
    return undefined;
  }

  protected lastWith(column: keyof Tables[Name], value: unknown): ConfigRow<Name> | undefined {
    return this.rowsWith(column, value).at(-1);
  }

  // Nothing calls the members below

  GetAllConfig(): ConfigRow<Name>[] {
    return this.GetArrConfig();
  }
}
