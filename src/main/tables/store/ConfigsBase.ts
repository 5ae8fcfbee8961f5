import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ConfigManager } from '#main/tables/store/ConfigManager';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/**
 * An untyped table: its own copy of one table's rows by id, with the texts of the run's language in place.
 * Whole-number ids come first in ascending order, then the others in table order.
 *
 * The rows are read while the base is constructed. A subclass that prepares something in `Init` declares its
 * fields without a value, or they are cleared again afterwards.
 */
export class ConfigsBase<Row extends ConfigRow = ConfigRow> {
  map: Record<string, Row>;
  Count: number;

  constructor(
    private readonly tableName = '',
    private readonly translatedColumns?: readonly string[],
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
    const rows: Record<string, ConfigRow> = Object.create(null);
    ConfigManager.initByNameNoFunc(table, rows);
    let count = 0;
    for (const id in rows) {
      const row = rows[id];
      for (const column of columns) row[column] = TranslateConfigs.GetTranslateString(table, column, id);
      this.normalizeProductIds(row, id);
      count++;
    }
    this.map = rows as Record<string, Row>;
    this.Count = count;
  }

  GetConfig(id: string | number): Row | undefined {
    return this.map[id];
  }

  getALL(): Map<string, Row> {
    return new Map(Object.entries(this.map));
  }

  GetArrConfig(): Row[] {
    return Object.values(this.map);
  }

  /** Rows sold for real money are ordered by their channel product id; an empty one means the row's own id. */
  normalizeProductIds(row: ConfigRow, key: string): void {
    const id = String(row._id ?? key ?? '');
    if (!id) return;
    for (const column of ['androidId', 'iosId']) {
      if (column in row && (row[column] ?? '') === '') row[column] = id;
    }
  }
}
