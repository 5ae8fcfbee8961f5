/*
 * Turns boss rows into records and picks one boss at random, with `weight` setting the odds.
 */
import { MAbyssBossExcelData } from '#main/tables/abyss/MAbyssBossExcelData';
import { drawWeighted } from '#main/tables/store/drawWeighted';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The bosses of the abyss. */
export class ExcelMAbyssBoss extends RowTable<number, MAbyssBossExcelData> {
  static readonly Inst = new ExcelMAbyssBoss();

  /**
   * Gives the id alone, not the record; null means that the draw found no row.
   */
  getBossId(): number | null {
    return drawWeighted(this.rows, (row) => row.weight)?.id ?? null;
  }

  protected read(row: TableRow): MAbyssBossExcelData {
    return new MAbyssBossExcelData().parsingData(row);
  }
}
