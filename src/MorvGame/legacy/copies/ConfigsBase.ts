import { ConfigManager } from '#game/legacy/copies/ConfigManager';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import type { RowCopy } from '#main/tables/store/ConfigManager';

/**
 * A copy of one table of the older template's store, by row id. Rows are loaded in the constructor, so a
 * subclass names its table by overriding methods, not in a field.
 */
export class ConfigsBase {
  map: Record<string, RowCopy>;
  Count: number;

  constructor() {
    this.Init();
  }

  getConfigTableName(): string {
    return '';
  }

  getTranslateTableName(): readonly string[] | undefined {
    return undefined;
  }

  Init(): void {
    const table = this.getConfigTableName();
    const columns = this.getTranslateTableName() ?? [];
    const rows: Record<string, RowCopy> = Object.create(null);
    ConfigManager.initByNameNoFunc(table, rows);
    for (const [id, row] of Object.entries(rows)) {
      for (const column of columns) row[column] = TranslateConfigs.GetTranslateString(table, column, id);
    }
    this.map = rows;
    this.Count = Object.keys(rows).length;
  }

  GetConfig(id: string | number): RowCopy | undefined {
    return this.map[id];
  }

  getALL(): Map<string, RowCopy> {
    return new Map(Object.entries(this.map));
  }

  GetArrConfig(): RowCopy[] {
    return Object.values(this.map);
  }
}
