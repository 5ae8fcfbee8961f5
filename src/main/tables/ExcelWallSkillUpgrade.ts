/*
 * Reads the star upgrade costs into records looked up by a string key, and clears the table ahead
 * of each load.
 */
import { ExcelWallSkillUpgradeData } from '#main/tables/ExcelWallSkillUpgradeData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** What star upgrades cost. */
export class ExcelWallSkillUpgrade extends RowTable<string, ExcelWallSkillUpgradeData> {
  static readonly Inst = new ExcelWallSkillUpgrade();

  parsingJsonData(rows: readonly TableRow[]): void {
    // Must come before the load: afterwards it would drop the new rows as well as the old.
    this.clear();
    super.parsingJsonData(rows);
  }

  getExcelWallSkillUpgradeDataByKey(level: string): ExcelWallSkillUpgradeData | undefined {
    return this.map.get(level);
  }

  protected read(row: TableRow): ExcelWallSkillUpgradeData {
    return new ExcelWallSkillUpgradeData().parsingData(row);
  }
}
