import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/**
 * A table whose rows are parsed once and looked up by key. Keys are strict: 101 and "101" differ. A duplicate
 * key replaces the earlier row, keeping its position.
 */
export abstract class RowTable<Key, Data extends { id: Key }> {
  protected readonly map = new Map<Key, Data>();
  /** All rows in table order, including duplicate keys. */
  protected readonly rows: Data[] = [];

  parsingJsonData(rows: readonly AnyRow[]): void {
    for (const row of rows) {
      const data = this.read(row);
      this.rows.push(data);
      this.map.set(data.id, data);
    }
  }

  getDataById(id: Key): Data | undefined {
    return this.map.get(id);
  }

  protected abstract read(row: TableRow): Data;
}
