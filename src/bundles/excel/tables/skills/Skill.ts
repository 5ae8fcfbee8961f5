import { skills } from '#bundles/excel/skills/index';
import { table } from '#bundles/excel/table';

export default table(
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
