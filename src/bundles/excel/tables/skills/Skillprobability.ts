import { table } from '#bundles/excel/table';
import { skillIds } from '#main/player/skills/skillIds';

export default table(
  'Skillprobability',
  skillIds.map((_id) => ({ _id, newSkillWeight: 100, strengthenSkillWeight: 100, heroSkills: [] })),
);
