/*
 * Reads the rows under "skill_debuff/index" and finds them by `id`, taken from "debuff_index".
 */
import { idOf, int, real, rowOf, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

/**
 * `base_damage` falls back to 1, the other numbers to 0. An id of 0 is logged, but the row is
 * kept.
 */
export class SkillDebuffExcelData extends rowOf({
  id: idOf('Skill debuff ', 'debuff_index'),
  name: text('debuff_name'),
  series: int(),
  inheritance_damage: real(),
  base_damage: real('base_damage', 1),
  gap_time: real(),
}) {}

export class ExcelSkillDebuffs extends XmlTable<SkillDebuffExcelData> {
  static readonly Inst = new ExcelSkillDebuffs('skill_debuff/index', SkillDebuffExcelData, 'id', true);

  getDebuffExcelDataById(id: number): SkillDebuffExcelData | undefined {
    return this.map.get(id);
  }
}
