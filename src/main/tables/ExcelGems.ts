/*
 * Keeps the gem records in one shared instance; `init` loads them by passing the rows to the
 * inherited `parsingJsonData`, and the getters read the inherited map.
 */
import { GemstonesExcelData } from '#main/tables/GemstonesExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** Every gem. */
export class ExcelGems extends RowTable<string, GemstonesExcelData> {
  static readonly Inst = new ExcelGems();

  init(rows: readonly TableRow[]): void {
    this.parsingJsonData(rows);
  }

  /**
   * Hands out the map without copying it; `ReadonlyMap` restricts callers only at compile time.
   */
  getAllGemstonesExcelData(): ReadonlyMap<string, GemstonesExcelData> {
    return this.map;
  }

  getGemstonesDataById(id: string): GemstonesExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): GemstonesExcelData {
    return new GemstonesExcelData(row);
  }
}
