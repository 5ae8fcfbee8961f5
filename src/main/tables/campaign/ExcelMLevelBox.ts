/*
 * Supplies the row reader for a number-keyed table of level chests; `read` returns what
 * `parsingData01` gives for a new record.
 */
import { MLevelBoxExcelData } from '#main/tables/campaign/MLevelBoxExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The star chests of each level. */
export class ExcelMLevelBox extends RowTable<number, MLevelBoxExcelData> {
  static readonly Inst = new ExcelMLevelBox();

  protected read(row: TableRow): MLevelBoxExcelData {
    return new MLevelBoxExcelData().parsingData01(row);
  }
}
