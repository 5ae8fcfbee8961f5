import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/**
 * A table whose rows are parsed once and then found by key. Keys are strict: the number 101 and the text "101" differ.
 * A repeated key replaces the earlier row in its place.
 */
export abstract class RowTable<Key, Data extends { id: Key }> {
  protected readonly map = new Map<Key, Data>();
  /** Every row in table order, a repeated key included. */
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
