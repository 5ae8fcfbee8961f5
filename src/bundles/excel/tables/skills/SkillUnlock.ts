import { skills } from '#bundles/excel/skills/index';
import { table } from '#bundles/excel/table';

/** Player levels that open skills, lowest first. */
export default table(
  'SkillUnlock',
  [...skills]
    .sort((a, b) => a.unlock - b.unlock)
    .map((skill, i) => ({ _id: i + 1, level: skill.unlock, unlockSkills: skill.id })),
);
