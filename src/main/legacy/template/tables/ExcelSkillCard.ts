/*
 * Reads the skill cards and lets callers add further ones at run time, which then appear in the
 * same list and lookups.
 */
import {
  debuffs,
  idList,
  idOf,
  int,
  ints,
  rowOf,
  stackText,
  text,
} from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

/**
 * Debuff columns use the cells of the same names. A debuff for which the `percentage` cell has no
 * part gets 1000; its other values get 0.
 */
export class SkillCardExcelData extends rowOf({
  id: idOf('Skill card '),
  name: text(),
  desc: text(),
  ...ints('group', 'series', 'skill_count_limit'),
  skills_mutual_exclusion: idList(),
  pre_skill: idList(),
  effective_skills: idList(),
  initial_skills: int(),
  icon: int(),
  attr1: stackText(),
  attr2: stackText(),
  attr3: stackText(),
  unlock: int(),
  skill_weight: int(),
  debuffs: debuffs((field) => field, 1000),
}) {}

/** The cards that a battle offers. */
export class ExcelSkillCards extends XmlTable<SkillCardExcelData> {
  static readonly Inst = new ExcelSkillCards('skill_strengthen/strengthen', SkillCardExcelData, 'id', true);

  getAllCardIds(): number[] {
    return [...this.map.keys()];
  }

  getAllCards(): readonly SkillCardExcelData[] {
    return this.list;
  }

  getSkillCardInfoById(id: number): SkillCardExcelData | undefined {
    return this.map.get(id);
  }

  /**
   * Does not check for a repeated id: the new card replaces the old one in lookups, while
   * `getAllCards` returns both.
   */
  addCard(card: SkillCardExcelData): void {
    this.add(card);
  }
}
