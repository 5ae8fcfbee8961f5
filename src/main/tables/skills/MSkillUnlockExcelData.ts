/*
 * Fills an unlock record from one table row. The row's own id and the skill's id are separate
 * columns, so a search by skill has to compare `unlockSkills`, not `id`.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The player level at which a skill unlocks. */
export class MSkillUnlockExcelData {
  id: number;
  level: number;
  meterReading: number;
  /** The skill. */
  unlockSkills: number;

  parsingData01(row: TableRow): this {
    const cells = new CellReader('SkillUnlock', row);
    this.id = cells.int('_id');
    this.level = cells.int('level');
    this.meterReading = cells.int('meterReading');
    this.unlockSkills = cells.int('unlockSkills');
    return this;
  }
}
