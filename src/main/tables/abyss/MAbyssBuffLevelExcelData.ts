/*
 * Reads a layer's row into three integer grades, one per affix; `parsingData` returns the record
 * itself so that a table's `read` can create and fill it in one expression.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The grades, 1 to 3, of a layer's three affixes. */
export class MAbyssBuffLevelExcelData {
  /** The layer. */
  id: number;
  buff1: number;
  buff2: number;
  buff3: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('AbyssBuffLevel', row);
    this.id = cells.int('_id');
    this.buff1 = cells.int('buff1');
    this.buff2 = cells.int('buff2');
    this.buff3 = cells.int('buff3');
    return this;
  }
}
