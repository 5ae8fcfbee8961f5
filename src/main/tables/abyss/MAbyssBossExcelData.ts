/*
 * Reads a boss row's id and draw weight as integers; both fields are unset until `parsingData` has
 * run.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A boss of the abyss. */
export class MAbyssBossExcelData {
  id: number;
  weight: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('AbyssBoss', row);
    this.id = cells.int('_id');
    this.weight = cells.int('weight');
    return this;
  }
}
