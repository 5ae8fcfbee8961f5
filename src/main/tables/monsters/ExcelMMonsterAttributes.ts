/*
 * Turns a raw row of combat stats into a MMonsterAttributesExcelData through the `read` hook of
 * the base table, and shares the table through `Inst`.
 */
import { MMonsterAttributesExcelData } from '#main/tables/monsters/MMonsterAttributesExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** Combat stats of all monsters. */
export class ExcelMMonsterAttributes extends RowTable<number, MMonsterAttributesExcelData> {
  static readonly Inst = new ExcelMMonsterAttributes();

  protected read(row: TableRow): MMonsterAttributesExcelData {
    return new MMonsterAttributesExcelData().parsingData01(row);
  }
}
