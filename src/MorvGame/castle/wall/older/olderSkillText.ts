import { effectAt } from '#game/castle/wall/wallMarkup';
import { skillById } from '#game/castle/wall/wallRules';
import { fillInOrder } from '#main/lang/fillInOrder';
import { ExcelWallSkill } from '#main/tables/older/ExcelWallSkill';

/** Returns a skill's description in the older table, or in the present one if it has no row there. */
export function olderSkillText(skillId: string, level: number): string {
  const row = ExcelWallSkill.Inst.getExcelWallSkillDataByKey(skillId);
  if (row) return fillInOrder(row.desc, [row.getValueByStar(level) ?? 0]);
  const skill = skillById(skillId);
  return skill && level > 0 ? effectAt(skill, level) : '';
}
