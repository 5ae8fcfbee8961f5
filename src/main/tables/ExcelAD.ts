/*
 * Turns raw rows into ExcelAdData and finds them by string id in one shared table. An unknown id
 * gives undefined, which callers must handle.
 */
import { ExcelAdData } from '#main/tables/ExcelAdData';
import { FreshTable } from '#main/tables/FreshTable';
import type { TableRow } from '#main/tables/TableRow';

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
