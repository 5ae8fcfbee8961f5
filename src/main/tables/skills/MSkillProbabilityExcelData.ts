/*
 * Reads one row of draw weights into integers, with 0 for an empty or invalid cell.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** Draw weights of new skills and skill upgrades. */
export class MSkillProbabilityExcelData {
  id: number;
  newSkillWeight: number;
  strengthenSkillWeight: number;
  heroSkills: readonly unknown[];

  parsingData01(row: TableRow): this {
    const cells = new CellReader('Skillprobability', row);
    this.id = cells.int('_id');
    this.newSkillWeight = cells.int('newSkillWeight');
    this.strengthenSkillWeight = cells.int('strengthenSkillWeight');
    // The elements stay as stored, without conversion. A cell that holds no list gives an empty
    // one, logged unless the cell is empty.
    this.heroSkills = cells.list('heroSkills');
    return this;
  }
}
