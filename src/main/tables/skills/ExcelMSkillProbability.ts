import { MSkillProbabilityExcelData } from '#main/tables/skills/MSkillProbabilityExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** Draw weights of new skills and skill upgrades. */
export class ExcelMSkillProbability extends RowTable<number, MSkillProbabilityExcelData> {
  static readonly Inst = new ExcelMSkillProbability();

  protected read(row: TableRow): MSkillProbabilityExcelData {
    return new MSkillProbabilityExcelData().parsingData01(row);
  }

  // Nothing calls the members below

  getAllData(): readonly MSkillProbabilityExcelData[] {
    return this.rows;
  }
}
