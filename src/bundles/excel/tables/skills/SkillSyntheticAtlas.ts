import { skills } from '#bundles/excel/skills/index';
import { isCollected, Tier } from '#bundles/excel/skills/Skill';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { anyScroll } from '#bundles/excel/things/scrolls';

/** Magic book tasks: pick a special card a number of times, with a reward at each count. */
const skillSyntheticAtlasTable = table(
  'SkillSyntheticAtlas',
  skills.flatMap(({ cards }) =>
    cards.filter(isCollected).map(({ id, tier }) => ({
      _id: String(id),
      type: tier === Tier.Harmony ? 1 : 2,
      skillStrengthenID: String(id),
      value: [1, 5, 15],
      rewards: [
        { id: '10001', count: 30, rtype: 0 },
        { id: anyScroll, count: 5, rtype: 0 },
      ],
    })),
  ),
);

export default skillSyntheticAtlasTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillSyntheticAtlas: ColumnsOf<typeof skillSyntheticAtlasTable>;
  }
}
