/*
 * Reads the rows under "skill_upgrade/index" and finds them by `id` or returns them all in
 * document order.
 */
import { int, ints, real, rowOf, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

/**
 * Many fields are named differently from their cells: `parameter1` reads "attr1", and
 * `additionalSkills` reads "hide_skill". Renaming a field that has no cell name of its own, such
 * as `count`, would also change the cell it reads.
 */
export class SkillUpgradeEffectExcelData extends rowOf({
  id: int(),
  des: text('desc'),
  clickDes: text('click_desc'),
  group: int(),
  parameter1: int('attr1'),
  parameter2: int('attr2'),
  parameter3: int('attr3'),
  reading: int(),
  skill1: int('skill'),
  skill2: int(),
  additionalSkills: int('hide_skill'),
  debuff_id: int(),
  count: real(),
  time: real(),
  lifePercentage: real('max_hp_ratio'),
  damagePercentage: real('damage_ratio'),
  ...ints('range', 'distance', 'amplitude', 'percentage', 'debuff_id2'),
}) {}

/** What the upgrades of skills add. */
export class ExcelSkillUpgradeEffects extends XmlTable<SkillUpgradeEffectExcelData> {
  static readonly Inst = new ExcelSkillUpgradeEffects(
    'skill_upgrade/index',
    SkillUpgradeEffectExcelData,
    'id',
  );

  getSkillUpgradeEffectDataMap(id: number): SkillUpgradeEffectExcelData | undefined {
    return this.map.get(id);
  }

  /**
   * The argument has no effect; the full list is returned.
   */
  getAllSkillUpgradeEffectDataList(_any?: unknown): readonly SkillUpgradeEffectExcelData[] {
    return this.list;
  }

  parsingData(_data?: unknown): void {}
}
