/*
 * Turns each row passed to `read` into a level record and offers the records by key or as a whole
 * map.
 */
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';
import { ExcelWallUpgradeData } from '#main/tables/wall/ExcelWallUpgradeData';

/** The levels of the wall. */
export class ExcelWallUpgrade extends FreshTable<string, ExcelWallUpgradeData> {
  static readonly Inst = new ExcelWallUpgrade();

  getWallUpgradeDataByKey(level: string): ExcelWallUpgradeData | undefined {
    return this.map.get(level);
  }

  getWallUpgradeData(): ReadonlyMap<string, ExcelWallUpgradeData> {
    return this.map;
  }

  protected read(row: TableRow): ExcelWallUpgradeData {
    return new ExcelWallUpgradeData().parsingData(row);
  }

  // Nothing calls the members below

  /** Returns the wall skills unlocked up to this level. */
  getWallSkillByLevel(level: number | string): string[] {
    const skills: string[] = [];
    for (const { id, unlockSkill } of this.map.values()) {
      // Both sides become numbers because, compared as strings, "10" would come before "9". For
      // level 10, id "10" counts and "11" doesn't.
      if (unlockSkill && Number.parseInt(id, 10) <= Number(level)) skills.push(unlockSkill);
    }
    return skills;
  }
}
