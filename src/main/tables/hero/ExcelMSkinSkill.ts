/*
 * Parses the rows of fashion skills and keeps them by id in one shared instance; `read` supplies
 * the row class and `RowTable` the storage.
 */
import { MSkinSkillExcelData } from '#main/tables/hero/MSkinSkillExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The skills of the fashions. */
export class ExcelMSkinSkill extends RowTable<string, MSkinSkillExcelData> {
  static readonly Inst = new ExcelMSkinSkill();

  protected read(row: TableRow): MSkinSkillExcelData {
    return new MSkinSkillExcelData().parsingData(row);
  }

  // Nothing calls the members below

  getAllData(): ReadonlyMap<string, MSkinSkillExcelData> {
    return this.map;
  }
}
