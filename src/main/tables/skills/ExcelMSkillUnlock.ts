/*
 * Turns the rows of the unlock table into objects and finds them by the skill they unlock. `read`
 * builds each object, while the row list and the map come from `RowTable`.
 */
import { MSkillUnlockExcelData } from '#main/tables/skills/MSkillUnlockExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The player levels at which skills unlock. */
export class ExcelMSkillUnlock extends RowTable<number, MSkillUnlockExcelData> {
  static readonly Inst = new ExcelMSkillUnlock();

  getAllData(): readonly MSkillUnlockExcelData[] {
    return this.rows;
  }

  /**
   * Scans the rows in order, so the first match wins if several rows name the skill; null if none
   * does.
   */
  getDataByUnlockSkills(skillId: number): MSkillUnlockExcelData | null {
    return this.rows.find((row) => row.unlockSkills === skillId) ?? null;
  }

  protected read(row: TableRow): MSkillUnlockExcelData {
    return new MSkillUnlockExcelData().parsingData01(row);
  }

  // Nothing calls the members below

  getAllMapData(): ReadonlyMap<number, MSkillUnlockExcelData> {
    return this.map;
  }
}
