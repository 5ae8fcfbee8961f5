import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ConfigManager, type RowCopy } from '#main/tables/store/ConfigManager';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import type { TableName, TextColumn } from '#main/tables/store/Tables';

/**
 * Its own copy of one table's rows by id, with the texts of the run's language in place.
 * Whole-number ids come first in ascending order, then the others in table order.
 *
 * The rows are read while the base is constructed. A subclass that prepares something in `Init` declares its
 * fields without a value, or they are cleared again afterwards.
 */
export class ConfigsBase<Name extends TableName> {
  map: Record<string, ConfigRow<Name>>;
  Count: number;

  constructor(
    private readonly tableName: Name,
    private readonly translatedColumns?: readonly TextColumn<Name>[],
  ) {
    this.Init();
  }

  getConfigTableName(): string {
    return this.tableName;
  }

  /** Columns whose text comes from the translations. A column without a translation becomes absent. */
  getTranslateTableName(): readonly string[] | undefined {
    return this.translatedColumns;
  }

  Init(): void {
    const table = this.getConfigTableName();
    const columns = this.getTranslateTableName() ?? [];
    const rows: Record<string, RowCopy> = Object.create(null);
    ConfigManager.initByNameNoFunc(table, rows);
    let count = 0;
    for (const id in rows) {
      const row = rows[id];
      for (const column of columns) row[column] = TranslateConfigs.GetTranslateString(table, column, id);
      this.normalizeProductIds(row, id);
      count++;
    }
    this.map = rows as unknown as Record<string, ConfigRow<Name>>;
    this.Count = count;
  }

  GetConfig(id: string | number): ConfigRow<Name> | undefined {
    return this.map[id];
  }

  getALL(): Map<string, ConfigRow<Name>> {
    return new Map(Object.entries(this.map));
  }

  GetArrConfig(): ConfigRow<Name>[] {
    return Object.values(this.map);
  }

  /** Rows sold for real money are ordered by their channel product id; an empty one means the row's own id. */
  normalizeProductIds(row: RowCopy, key: string): void {
    const id = String(row._id ?? key ?? '');
    if (!id) return;
    for (const column of ['androidId', 'iosId']) {
      if (column in row && (row[column] ?? '') === '') row[column] = id;
    }
  }
}
