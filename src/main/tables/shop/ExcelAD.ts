import { ExcelAdData } from '#main/tables/shop/ExcelAdData';
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The places that offer a reward for an ad. */
export class ExcelAD extends FreshTable<string, ExcelAdData> {
  static readonly Inst = new ExcelAD();

  getAdDataByKey(id: string): ExcelAdData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): ExcelAdData {
    return new ExcelAdData().parsingData(row);
  }
}
