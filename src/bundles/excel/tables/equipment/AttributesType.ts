/*
 * Builds the display texts of attributes: a name, a bare value and a full description in Chinese
 * and English. Fixed attributes are listed by hand, while those for skill series and single skills
 * are generated from shared name lists.
 */
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import { seriesKeys, seriesNames } from '#bundles/excel/world/series';
import { skillName } from '#bundles/excel/world/skillNames';

/** @param unit the unit of the attribute's value */
function attribute(_id: string, name: Text, unit = '') {
  // The {X} stays in the text as a placeholder, since only the unit is filled in here. With
  // 'Critical rate' and '%' the English description becomes 'Critical rate +{X}%'.
  return {
    _id,
    name,
    value: text(`+{X}${unit}`, `+{X}${unit}`),
    desc: text(`${name.cn}+{X}${unit}`, `${name.en} +{X}${unit}`),
  };
}

/** Skills whose damage an attribute can raise. */
const raisedSkills = [101, 105, 110, 115, 137, 146];

/**
 * Each series yields an atk_ and an inc_ row. seriesKeys is read by the index of seriesNames, so
 * both lists must keep the same order.
 */
const attributesTypeTable = table('AttributesType', [
  attribute('basic_atk', text('攻击力', 'Attack')),
  attribute('basic_crit', text('暴击率', 'Critical rate'), '%'),
  attribute('basic_critd', text('暴击伤害', 'Critical damage'), '%'),
  attribute('basic_cd', text('冷却速度', 'Cooldown speed'), '‰'),
  attribute('power', text('战力', 'Power'), '%'),
  attribute('inc_all', text('全部技能伤害', 'Damage of all spells'), '‰'),
  ...seriesNames.flatMap(({ cn, en }, i) => [
    attribute(`atk_${seriesKeys[i]}`, text(`${cn}攻击`, `${en} attack`)),
    attribute(`inc_${seriesKeys[i]}`, text(`${cn}伤害`, `${en} damage`), '‰'),
  ]),
  ...raisedSkills.map((skill) => {
    // Skill 101 gets the id inc_skill_101.
    const { cn, en } = skillName(skill);
    return attribute(`inc_skill_${skill}`, text(`${cn}伤害`, `${en} damage`), '‰');
  }),
  attribute('eff_inc_02', text('对受负面状态影响的怪物伤害', 'Damage to weakened monsters'), '‰'),
  attribute('wall_01', text('城墙血量', 'Wall health')),
  attribute('wall_02', text('城墙减伤', 'Damage taken off each hit on the wall')),
  attribute('wall_05', text('城墙附近伤害', 'Damage near the wall'), '‰'),
  attribute('wall_10', text('城墙残血时伤害', 'Damage while the wall is low'), '‰'),
]);

export default attributesTypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AttributesType: ColumnsOf<typeof attributesTypeTable>;
  }
}
