import { FreshTable } from '#main/tables/FreshTable';
import { MConfigExcelData } from '#main/tables/MConfigExcelData';
import type { TableRow } from '#main/tables/TableRow';

/** The settings of the table "Config", one row each, asked for with a name of `MConfigKeys`. */
export class ExcelMConfig extends FreshTable<string, MConfigExcelData> {
  static readonly Inst = new ExcelMConfig();

  getDataByKey(key: string): MConfigExcelData | undefined {
    return this.map.get(key);
  }

  protected read(row: TableRow): MConfigExcelData {
    return new MConfigExcelData().parsingData(row);
  }
}
