/*
 * Keeps the cost rows by level in one shared instance, which is empty until `parsingJsonData`
 * fills it.
 */
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';
import { ExcelWallSkillConsumeData } from '#main/tables/wall/ExcelWallSkillConsumeData';

/** Wall skill level-up costs, in pieces. */
export class ExcelWallSkillConsume extends FreshTable<string, ExcelWallSkillConsumeData> {
  static readonly Inst = new ExcelWallSkillConsume();

  /**
   * Keys are row ids, compared strictly, so the level must be a string: "5" can match where 5
   * never does.
   */
  getExcelWallSkillDataByKey(level: string): ExcelWallSkillConsumeData | undefined {
    return this.map.get(level);
  }

  protected read(row: TableRow): ExcelWallSkillConsumeData {
    return new ExcelWallSkillConsumeData().parsingData(row);
  }
}
