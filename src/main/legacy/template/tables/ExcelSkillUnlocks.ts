/*
 * Reads the skills together with the player level at which each becomes available, and finds them
 * by id or by that level.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';
import { debuffs, idOf, ints, rowOf, text, texts } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

/**
 * Debuff cells carry the prefix "debuff_", such as "debuff_range"; `traction` alone is read from a
 * cell with another name, "debuff_amplitude".
 */
export class SkillUnlockExcelData extends rowOf({
  id: idOf('Skill unlock ', 'skill_index'),
  name: text('skill_name'),
  desc: text('skill_desc'),
  icon: text('skill_icon'),
  ...ints('unlockLevel', 'speed', 'range_type', 'range', 'group', 'series', 'ability'),
  attr: texts(),
  debuffs: debuffs((field) => `debuff_${field === 'traction' ? 'amplitude' : field}`, 0),
}) {
  getAttribute(): number {
    // Only the last part counts: "1|2|30" gives 30.
    return NumberUtil.stringToInt(this.attr.at(-1));
  }
}

/** The skills and the levels that unlock them. */
export class ExcelSkillUnlocks extends XmlTable<SkillUnlockExcelData> {
  static readonly Inst = new ExcelSkillUnlocks('skill_unlock/index', SkillUnlockExcelData, 'id', true);

  getSkillUnlockExcelDataById(id: number): SkillUnlockExcelData | undefined {
    return this.map.get(id);
  }

  getSkillUnlockInfo(): readonly SkillUnlockExcelData[] {
    return this.list;
  }

  getUnlockSkillByLevel(level: number): SkillUnlockExcelData | undefined {
    // If several skills share a level, the first in the document is returned; a level that unlocks
    // nothing gives undefined.
    return this.list.find(({ unlockLevel }) => unlockLevel === level);
  }
}
