/*
 * Supplies the row reader for a number-keyed table of map chapters, shared through one static
 * instance.
 */
import { MMapArea } from '#main/tables/campaign/MMapArea';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The chapters of the world map. */
export class ExcelMMapArea extends RowTable<number, MMapArea> {
  static readonly Inst = new ExcelMMapArea();

  protected read(row: TableRow): MMapArea {
    return new MMapArea().parsingData(row);
  }
}
