/*
 * Reads the rows under "skills/index" and offers them as a list in document order or singly by
 * `skillId`. Repeated ids are not reported: the list keeps both rows, and the lookup finds the
 * later one.
 */
import { int, rowOf, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

export class OriginalSkillExcelData extends rowOf({
  skillId: int('id'),
  skillName: text('name'),
  skillDesc: text('desc'),
  skillIcon: text('icon'),
}) {}

/** The names of the skills. */
export class ExcelOriginalSkills extends XmlTable<OriginalSkillExcelData> {
  static readonly Inst = new ExcelOriginalSkills('skills/index', OriginalSkillExcelData, 'skillId');

  getAll(): readonly OriginalSkillExcelData[] {
    return this.list;
  }

  getDataById(id: number): OriginalSkillExcelData | undefined {
    return this.map.get(id);
  }
}
