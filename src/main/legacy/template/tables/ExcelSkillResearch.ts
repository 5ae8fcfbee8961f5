/*
 * Reads the rows under "skill_research/levels/index" by level.
 */
import { ints, rowOf } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

export class SkillResearchData extends rowOf(ints('level', 'cons_num')) {}

/** The cost of each level of research. */
export class ExcelSkillResearch extends XmlTable<SkillResearchData> {
  static readonly Inst = new ExcelSkillResearch('skill_research/levels/index', SkillResearchData, 'level');

  /**
   * Takes a level and returns just its `cons_num`, or undefined if the level has no row.
   */
  getExchangeItemById(level: number): number | undefined {
    return this.map.get(level)?.cons_num;
  }
}
