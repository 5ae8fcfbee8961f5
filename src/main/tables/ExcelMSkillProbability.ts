/*
 * Turns weight rows into records and hands them out as one list, leaving the choice among them to
 * the caller.
 */
import { MSkillProbabilityExcelData } from '#main/tables/MSkillProbabilityExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** Weights of new skills and of strengthening ones. */
export class ExcelMSkillProbability extends RowTable<number, MSkillProbabilityExcelData> {
  static readonly Inst = new ExcelMSkillProbability();

  /**
   * Returns `rows` without copying; `readonly` holds only at compile time.
   */
  getAllData(): readonly MSkillProbabilityExcelData[] {
    return this.rows;
  }

  protected read(row: TableRow): MSkillProbabilityExcelData {
    return new MSkillProbabilityExcelData().parsingData01(row);
  }
}
