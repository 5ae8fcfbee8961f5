/*
 * Turns boss rows into records and draws one boss id at random, using the records' weights.
 */
import { drawWeighted } from '#main/tables/drawWeighted';
import { MAbyssBossExcelData } from '#main/tables/MAbyssBossExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The bosses of the abyss. */
export class ExcelMAbyssBoss extends RowTable<number, MAbyssBossExcelData> {
  static readonly Inst = new ExcelMAbyssBoss();

  /**
   * Null means that the draw gave no row; `??` lets an id of 0 through.
   */
  getBossId(): number | null {
    return drawWeighted(this.rows, (row) => row.weight)?.id ?? null;
  }

  protected read(row: TableRow): MAbyssBossExcelData {
    return new MAbyssBossExcelData().parsingData(row);
  }
}
