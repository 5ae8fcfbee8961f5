/*
 * Builds a new chest record for the row given to `read` and passes on what `parsingData01` returns
 * for it.
 */
import { MLevelBoxExcelData } from '#main/tables/MLevelBoxExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The star chests of each level. */
export class ExcelMLevelBox extends RowTable<number, MLevelBoxExcelData> {
  static readonly Inst = new ExcelMLevelBox();

  protected read(row: TableRow): MLevelBoxExcelData {
    return new MLevelBoxExcelData().parsingData01(row);
  }
}
