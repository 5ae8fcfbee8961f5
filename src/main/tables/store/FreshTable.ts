import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow } from '#main/tables/store/TableRow';

/** A table that replaces its rows on each load. Other tables append to their existing rows. */
export abstract class FreshTable<Key, Data extends { id: Key }> extends RowTable<Key, Data> {
  parsingJsonData(rows: readonly AnyRow[]): void {
    this.map.clear();
    this.rows.length = 0;
    super.parsingJsonData(rows);
  }
}
