/*
 * Gives read access to the unlock table, whole or by skill id.
 */
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import type { MSkillUnlockExcelData } from '#main/tables/skills/MSkillUnlockExcelData';

export class CastleMagicModel {
  private readonly skillInfo = ExcelMSkillUnlock.Inst.getAllData();

  // Nothing calls the members below

  getSkillInfo(): readonly MSkillUnlockExcelData[] {
    return this.skillInfo;
  }

  /**
   * Searches from the start, so the first of several rows for a skill wins; an unknown id gives
   * null.
   */
  getSkillDetailInfo(skillId: number): MSkillUnlockExcelData | null {
    return this.skillInfo.find(({ unlockSkills }) => unlockSkills === skillId) ?? null;
  }
}
