/*
 * Reads the costs of wall skill levels into records that are looked up by level.
 */
import { ExcelWallSkillConsumeData } from '#main/tables/ExcelWallSkillConsumeData';
import { FreshTable } from '#main/tables/FreshTable';
import type { TableRow } from '#main/tables/TableRow';

/** What the levels of wall skills cost in pieces. */
export class ExcelWallSkillConsume extends FreshTable<string, ExcelWallSkillConsumeData> {
  static readonly Inst = new ExcelWallSkillConsume();

  /**
   * The map has string keys, so a numeric level must be converted first; an unknown level gives
   * undefined.
   */
  getExcelWallSkillDataByKey(level: string): ExcelWallSkillConsumeData | undefined {
    return this.map.get(level);
  }

  protected read(row: TableRow): ExcelWallSkillConsumeData {
    return new ExcelWallSkillConsumeData().parsingData(row);
  }
}
