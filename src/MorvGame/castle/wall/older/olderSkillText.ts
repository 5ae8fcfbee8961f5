import { textByKeyNewConfig } from '#main/core/common/CommonFunctionEx';
import { ExcelWallSkill } from '#main/tables/older/ExcelWallSkill';

/** Returns a skill's description in the older table, or "" if it has no row there. */
export function olderSkillText(skillId: string, level: number): string {
  const row = ExcelWallSkill.Inst.getExcelWallSkillDataByKey(skillId);
  return row ? textByKeyNewConfig(row.desc, [row.getValueByStar(level) ?? 0]) : '';
}
