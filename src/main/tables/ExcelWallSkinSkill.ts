/*
 * Reads the skin skills into records looked up by a string id, with the table cleared ahead of
 * each load.
 */
import { ExcelWallSkinSkillData } from '#main/tables/ExcelWallSkinSkillData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The skills of the wall skins by star. */
export class ExcelWallSkinSkill extends RowTable<string, ExcelWallSkinSkillData> {
  static readonly Inst = new ExcelWallSkinSkill();

  parsingJsonData(rows: readonly TableRow[]): void {
    // Clearing first keeps rows of an earlier load from staying beside the new ones.
    this.clear();
    super.parsingJsonData(rows);
  }

  getExcelWallSkinSkillDataByKey(id: string): ExcelWallSkinSkillData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): ExcelWallSkinSkillData {
    return new ExcelWallSkinSkillData().parsingData(row);
  }
}
