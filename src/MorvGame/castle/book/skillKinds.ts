import { lineupConfig } from '#main/tables/initConfig';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';

/** The pictures of books and headers are numbered from 4. */
const FIRST_COVER = 3;

/** 1 for single-target skills, 2 for area skills, 3 for control skills. */
export function kindOf(skillId: number): number {
  return lineupConfig.GetConfigBySkillId(String(skillId))?.type ?? 1;
}

export function coverOf(skillId: number): number {
  return kindOf(skillId) + FIRST_COVER;
}

export function seriesOf(skillId: number): number {
  return ExcelMSkills.Inst.getSkillById(skillId)!.series;
}
