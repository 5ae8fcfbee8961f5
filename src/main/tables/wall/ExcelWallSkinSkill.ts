/*
 * Turns each row passed to `read` into a skill record and finds a record by its combined key, such
 * as "1001_3"; a key without a record gives undefined.
 */
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';
import { ExcelWallSkinSkillData } from '#main/tables/wall/ExcelWallSkinSkillData';

/** The skills of the wall skins by star. */
export class ExcelWallSkinSkill extends FreshTable<string, ExcelWallSkinSkillData> {
  static readonly Inst = new ExcelWallSkinSkill();

  getExcelWallSkinSkillDataByKey(id: string): ExcelWallSkinSkillData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): ExcelWallSkinSkillData {
    return new ExcelWallSkinSkillData().parsingData(row);
  }
}
