/*
 * Gives each of the four hero types one skill, keyed by type and quality, so 1_6 belongs to the
 * archers. The parameter is per mille and the text in percent, both written by hand: 120 goes with
 * 12%, so change them together.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';

/** What heroes of each type learn at quality 6. */
const heroSkillTable = table('HeroSkill', [
  {
    _id: '1_6',
    parameter1: 100,
    skillName: text('鹰眼', 'Eagle Eye'),
    skillDesc: text('弓手的攻击+10%', 'Archers gain 10% attack'),
  },
  {
    _id: '2_6',
    parameter1: 120,
    skillName: text('背刺', 'Backstab'),
    skillDesc: text('刺客的攻击+12%', 'Assassins gain 12% attack'),
  },
  {
    _id: '3_6',
    parameter1: 80,
    skillName: text('祝福', 'Blessing'),
    skillDesc: text('牧师的攻击+8%', 'Priests gain 8% attack'),
  },
  {
    _id: '4_6',
    parameter1: 150,
    skillName: text('战吼', 'War Cry'),
    skillDesc: text('战士的攻击+15%', 'Warriors gain 15% attack'),
  },
]);

export default heroSkillTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    HeroSkill: ColumnsOf<typeof heroSkillTable>;
  }
}
