import type { TranslateRow } from '#main/lang/TranslateConfigs';
import { ExcelTranslate } from '#main/tables/store/ExcelTranslate';
import type { AnyRow } from '#main/tables/store/TableRow';

/** The whole static data: table name to rows, beside "version" and "translate". */
export type StaticData = Record<string, unknown>;

/** A row that its reader may change. */
export type RowCopy = { _id: string } & Record<string, unknown>;

/** Holds the static data for the run and hands out a table's rows by name. */
export class ConfigManager {
  private static instance?: ConfigManager;
  configJson: StaticData | undefined;
  /** Tables that a reader asked for and the data lacks. One that is delivered without rows is empty on purpose. */
  readonly missingTables = new Set<string>();

  static get Instance(): ConfigManager {
    ConfigManager.instance ??= new ConfigManager();
    return ConfigManager.instance;
  }

  /** Copies a table's rows into `target` by id. Empty cells are left out; lists and objects stay shared. */
  static initByNameNoFunc(name: string, target: Record<string, RowCopy>): void {
    for (const row of ConfigManager.Instance.GetConfigByName(name) ?? []) {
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

  /** Replaces the tables that `data` holds. Empty tables and anything that is no table change nothing. */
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

  /** The store's own rows, which readers must not change; absent for a table without any. */
  GetConfigByName(name: string): readonly AnyRow[] | undefined {
    const rows = this.configJson?.[name];
    if (Array.isArray(rows)) return rows.length > 0 ? rows : undefined;
    this.missingTables.add(name);
    return undefined;
  }
}

/** Takes rows without an id out of the table itself, so that every later reader may trust what is left. */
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
