/*
 * Maps the skill definitions to the column names of the "Skill" table.
 */
import { skills } from '#bundles/excel/skills/index';
import { type ColumnsOf, table } from '#bundles/excel/table';

/**
 * `parameter` counts hits and not bounces: a skill without bounces gets 1, one with 2 bounces gets
 * 3. Missing debuffs become an empty list.
 */
const skillTable = table(
  'Skill',
  skills.map((skill) => ({
    _id: skill.id,
    skillName: skill.name,
    skillDescription: skill.about,
    skillDescription1: skill.card,
    speed: skill.speed,
    rangeType: 2,
    range: skill.reach,
    group: skill.id,
    series: skill.series,
    ballisticType: skill.path,
    parameter: (skill.bounces ?? 0) + 1,
    coef: 1,
    debuff: skill.debuffs ?? [],
  })),
);

export default skillTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Skill: ColumnsOf<typeof skillTable> & { repeatedApplication?: number };
  }
}
