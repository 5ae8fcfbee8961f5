/*
 * Keeps ad placements keyed by id in one shared table. Rows are parsed by ExcelAdData, and looking
 * up an unknown id gives undefined.
 */
import { ExcelAdData } from '#main/tables/shop/ExcelAdData';
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** Rewarded ad placements. */
export class ExcelAD extends FreshTable<string, ExcelAdData> {
  static readonly Inst = new ExcelAD();

  getAdDataByKey(id: string): ExcelAdData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): ExcelAdData {
    return new ExcelAdData().parsingData(row);
  }
}
