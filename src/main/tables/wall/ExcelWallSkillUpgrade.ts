/*
 * Turns each table row passed to `read` into a new typed record and looks the records up by a
 * string level; a level that the map lacks gives undefined.
 */
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';
import { ExcelWallSkillUpgradeData } from '#main/tables/wall/ExcelWallSkillUpgradeData';

/** Star upgrade costs. */
export class ExcelWallSkillUpgrade extends FreshTable<string, ExcelWallSkillUpgradeData> {
  static readonly Inst = new ExcelWallSkillUpgrade();

  getExcelWallSkillUpgradeDataByKey(level: string): ExcelWallSkillUpgradeData | undefined {
    return this.map.get(level);
  }

  protected read(row: TableRow): ExcelWallSkillUpgradeData {
    return new ExcelWallSkillUpgradeData().parsingData(row);
  }
}
