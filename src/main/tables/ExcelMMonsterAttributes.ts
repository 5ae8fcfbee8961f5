/*
 * Supplies the row reader for a number-keyed table of monster attributes; `read` starts from a new
 * record, so nothing carries over from an earlier row.
 */
import { MMonsterAttributesExcelData } from '#main/tables/MMonsterAttributesExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The fighting numbers of every monster. */
export class ExcelMMonsterAttributes extends RowTable<number, MMonsterAttributesExcelData> {
  static readonly Inst = new ExcelMMonsterAttributes();

  protected read(row: TableRow): MMonsterAttributesExcelData {
    return new MMonsterAttributesExcelData().parsingData01(row);
  }
}
