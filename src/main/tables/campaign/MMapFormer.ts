/*
 * Holds one `Former` row, which `parsingData` writes into the instance it is called on.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A line of the opening story. */
export class MMapFormer {
  id: number;
  content: string;

  parsingData(row: TableRow): this {
    const cells = new CellReader('Former', row);
    this.id = cells.int('_id');
    // The text comes from the column `desc`; the data has no say in the field's name.
    this.content = cells.translated('desc');
    return this;
  }
}
