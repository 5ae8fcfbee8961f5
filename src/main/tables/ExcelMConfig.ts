import { MConfigExcelData } from '#main/tables/MConfigExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The settings of the table "Config", one row each, asked for with a name of `MConfigKeys`. */
export class ExcelMConfig extends RowTable<string, MConfigExcelData> {
  static readonly Inst = new ExcelMConfig();

  parsingJsonData(rows: readonly TableRow[]): void {
    this.map.clear();
    super.parsingJsonData(rows);
  }

  getDataByKey(key: string): MConfigExcelData | undefined {
    return this.map.get(key);
  }

  protected read(row: TableRow): MConfigExcelData {
    return new MConfigExcelData().parsingData(row);
  }
}
