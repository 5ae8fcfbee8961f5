import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow } from '#main/tables/store/TableRow';

/** A table that holds only the rows that it was given last; the others add them to what they hold. */
export abstract class FreshTable<Key, Data extends { id: Key }> extends RowTable<Key, Data> {
  parsingJsonData(rows: readonly AnyRow[]): void {
    this.map.clear();
    this.rows.length = 0;
    super.parsingJsonData(rows);
  }
}
