import type { TranslateRow } from '#main/lang/TranslateConfigs';
import { ExcelTranslate } from '#main/tables/store/ExcelTranslate';
import type { AnyRow } from '#main/tables/store/TableRow';

/** All static data: rows by table name, plus "version" and "translate". */
export type StaticData = Record<string, unknown>;

/** A copy of a row that its reader may modify. */
export type RowCopy = { _id: string } & Record<string, unknown>;

/** Stores the static data for the session and returns table rows by name. */
export class ConfigManager {
  private static instance?: ConfigManager;
  configJson: StaticData | undefined;
  /**
   * Tables that were requested but are missing from the data. A table delivered with no rows is intentionally
   * empty.
   */
  readonly missingTables = new Set<string>();

  static get Instance(): ConfigManager {
    ConfigManager.instance ??= new ConfigManager();
    return ConfigManager.instance;
  }

  /** Shallow-copies a table's rows into `target` by id, omitting empty cells. */
  static initByNameNoFunc(name: string, target: Record<string, RowCopy>): void {
    for (const row of this.Instance.GetConfigByName(name) ?? []) {
      const copy: RowCopy = { ...row };
      for (const column in row) if ((row[column] ?? null) === null) delete copy[column];
      target[copy._id] = copy;
    }
  }

  loadJson(data: StaticData): void {
    this.configJson = data;
    this.missingTables.clear();
    this.updateJson(data);
  }

  /** Replaces the tables present in `data`. Empty tables and non-table values are ignored. */
  updateJson(data: StaticData): StaticData {
    this.configJson ??= {};
    for (const [name, rows] of Object.entries(data)) {
      if (!Array.isArray(rows) || rows.length === 0) continue;
      if (name === 'translate') {
        ExcelTranslate.Inst.init(dropBadRows(name, 'id', rows) as TranslateRow[]);
      } else {
        this.configJson[name] = dropBadRows(name, '_id', rows);
      }
    }
    return this.configJson;
  }

  /** Returns the store's own rows, which must not be modified, or undefined if the table has none. */
  GetConfigByName(name: string): readonly AnyRow[] | undefined {
    const rows = this.configJson?.[name];
    if (Array.isArray(rows)) return rows.length > 0 ? rows : undefined;
    this.missingTables.add(name);
    return undefined;
  }
}

/** Removes rows without an id from the table in place, so that later readers needn't check. */
function dropBadRows(table: string, key: string, rows: unknown[]): unknown[] {
  const good = rows.filter((row) => (row as Record<string, unknown> | null)?.[key] != null);
  if (good.length < rows.length) {
    console.error(
      `Static data: table "${table}" has ${rows.length - good.length} rows without "${key}"; they are left out.`,
    );
    rows.length = 0;
    for (const row of good) rows.push(row);
  }
  return rows;
}
