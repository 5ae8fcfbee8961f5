import { skills } from '#bundles/excel/skills/index';
import { isCollected, Tier } from '#bundles/excel/skills/Skill';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Magic book tasks: pick a special card a number of times, with a reward at each count. */
const skillSyntheticAtlasTable = table(
  'SkillSyntheticAtlas',
  skills.flatMap(({ cards }) =>
    cards.filter(isCollected).map(({ id, tier }) => ({
      _id: String(id),
      type: tier === Tier.Harmony ? 1 : 2,
      skillStrengthenID: String(id),
      value: [1, 5, 15],
      rewards: gives({ diamonds: 30, scrolls: 5 }),
    })),
  ),
);

export default skillSyntheticAtlasTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillSyntheticAtlas: ColumnsOf<typeof skillSyntheticAtlasTable>;
  }
}
