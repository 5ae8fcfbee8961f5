import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ConfigManager, type RowCopy } from '#main/tables/store/ConfigManager';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import type { TableName, TextColumn } from '#main/tables/store/Tables';

/**
 * Holds a copy of one table's rows by id, with texts resolved in the current language. Integer ids come first
 * in ascending order, then the others in table order.
 *
 * Rows are loaded in the base constructor. A subclass that sets fields in `Init` must declare them without
 * initialisers, or they are overwritten afterwards.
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

  /** Columns whose text comes from the translations. A column without a translation becomes undefined. */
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

  /** Real-money offers are purchased by channel product id. An empty product id defaults to the row id. */
  normalizeProductIds(row: RowCopy, key: string): void {
    const id = String(row._id ?? key ?? '');
    if (!id) return;
    for (const column of ['androidId', 'iosId']) {
      if (column in row && (row[column] ?? '') === '') row[column] = id;
    }
  }
}
