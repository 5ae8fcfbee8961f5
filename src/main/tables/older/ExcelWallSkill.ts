export interface ExcelWallSkillData {
  id: string;
  desc: string;
  getValueByStar(star: number): string | undefined;
}

/**
 * Legacy wall skills, superseded by `ExcelWallSkillNew`. The game has no data file for them, so every lookup is
 * empty.
 */
export class ExcelWallSkill {
  static readonly Inst = new ExcelWallSkill();

  getExcelWallSkillDataByKey(_id: string): ExcelWallSkillData | undefined {
    return undefined;
  }
}
