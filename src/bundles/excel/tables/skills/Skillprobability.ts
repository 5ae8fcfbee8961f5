import { type ColumnsOf, table } from '#bundles/excel/table';
import { skillIds } from '#main/player/skills/skillIds';

const skillprobabilityTable = table(
  'Skillprobability',
  skillIds.map((_id) => ({ _id, newSkillWeight: 100, strengthenSkillWeight: 100, heroSkills: [] })),
);

export default skillprobabilityTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Skillprobability: ColumnsOf<typeof skillprobabilityTable>;
  }
}
