import { MConfigExcelData } from '#main/tables/settings/MConfigExcelData';
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';

/**
 * The settings in the "Config" table, one per row, for names that are variables. A setting known by name is a field
 * of `systemConfigs`.
 */
export class ExcelMConfig extends FreshTable<string, MConfigExcelData> {
  static readonly Inst = new ExcelMConfig();

  getDataByKey(key: string): MConfigExcelData | undefined {
    return this.map.get(key);
  }

  /** Returns 0 for a missing setting. */
  getInteger(key: string): number {
    return this.map.get(key)?.integerValue ?? 0;
  }

  protected read(row: TableRow): MConfigExcelData {
    return new MConfigExcelData().parsingData(row);
  }
}
