import { skills } from '#bundles/excel/skills/index';
import { isCollected } from '#bundles/excel/skills/Skill';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** The special cards that each skill can evolve into. */
const syntheticAtlasTable = table(
  'SyntheticAtlas',
  skills.flatMap((skill) =>
    skill.cards.filter(isCollected).map(({ id, needs, not }) => ({
      _id: String(id),
      initialSkills: skill.id,
      skillID: id,
      preSkill: [skill.id, ...needs],
      skillsMutuallyExclusive: not,
      reward: gives({ diamonds: 20 }),
      hide: 0,
    })),
  ),
);

export default syntheticAtlasTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SyntheticAtlas: ColumnsOf<typeof syntheticAtlasTable>;
  }
}
