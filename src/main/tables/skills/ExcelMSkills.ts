/*
 * Serves the skills from the map inherited from `RowTable`, either one by id or all together.
 */
import { MSkillExcelData } from '#main/tables/skills/MSkillExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The player's skills. */
export class ExcelMSkills extends RowTable<number, MSkillExcelData> {
  static readonly Inst = new ExcelMSkills();

  getSkillById(id: number): MSkillExcelData | undefined {
    return this.map.get(id);
  }

  /**
   * The array is a new copy, so callers may sort it, but the skill objects in it are shared.
   */
  getAll(): MSkillExcelData[] {
    return [...this.map.values()];
  }

  protected read(row: TableRow): MSkillExcelData {
    return new MSkillExcelData().parsingData01(row);
  }
}
