import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow } from '#main/tables/store/TableRow';

/** Base class of the equipment and gem tables, which are populated through `init`. */
export abstract class GearTable<Key, Data extends { id: Key }> extends RowTable<Key, Data> {
  init(rows: readonly AnyRow[]): void {
    this.parsingJsonData(rows);
  }
}
