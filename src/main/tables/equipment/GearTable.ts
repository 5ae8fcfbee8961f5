import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow } from '#main/tables/store/TableRow';

/** A table of equipment or gems. They are filled under a name of their own. */
export abstract class GearTable<Key, Data extends { id: Key }> extends RowTable<Key, Data> {
  init(rows: readonly AnyRow[]): void {
    this.parsingJsonData(rows);
  }
}
