/*
 * Gives every listed skill the same two weights and an empty hero list.
 */
import { skillIds } from '#bundles/excel/skillIds';
import { table } from '#bundles/excel/table';

export default table(
  'Skillprobability',
  skillIds.map((_id) => ({ _id, newSkillWeight: 100, strengthenSkillWeight: 100, heroSkills: [] })),
);
