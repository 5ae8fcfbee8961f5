import { ExcelAdData } from '#main/tables/ExcelAdData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The places that offer a reward for an ad. */
export class ExcelAD extends RowTable<string, ExcelAdData> {
  static readonly Inst = new ExcelAD();

  parsingJsonData(rows: readonly TableRow[]): void {
    this.clear();
    super.parsingJsonData(rows);
  }

  getAdDataByKey(id: string): ExcelAdData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): ExcelAdData {
    return new ExcelAdData().parsingData(row);
  }
}
