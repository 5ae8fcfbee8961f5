export interface ExcelWallSkillData {
  id: string;
  desc: string;
  getValueByStar(star: number): string | undefined;
}

/** Older wall skills; those in use are in `ExcelWallSkillNew`. The data files of this older form are gone, so every lookup finds nothing. */
export class ExcelWallSkill {
  static readonly Inst = new ExcelWallSkill();

  getExcelWallSkillDataByKey(_id: string): ExcelWallSkillData | undefined {
    return undefined;
  }
}
