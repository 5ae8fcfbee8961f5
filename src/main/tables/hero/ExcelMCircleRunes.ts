import { ExcelMCircleRunesExcelData } from '#main/tables/hero/ExcelMCircleRunesExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The runes of the circle. */
export class ExcelMCircleRunes extends RowTable<string, ExcelMCircleRunesExcelData> {
  static readonly Inst = new ExcelMCircleRunes();

  getAll(): readonly ExcelMCircleRunesExcelData[] {
    return this.rows;
  }

  /** Returns the rune `offset` positions from the given one. The offset may be negative. */
  getNext(id: string, offset: number): ExcelMCircleRunesExcelData | undefined {
    const at = this.rows.findIndex(({ _id }) => _id === id);
    return at < 0 ? undefined : this.rows[at + offset];
  }

  protected read(row: TableRow): ExcelMCircleRunesExcelData {
    return new ExcelMCircleRunesExcelData().parsingData(row);
  }
}
