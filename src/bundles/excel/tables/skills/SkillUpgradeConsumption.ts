import { lastSkillLevel, round2 } from '#bundles/excel/balance';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { Item } from '#main/player/items/Item';
import { skillIds } from '#main/player/skills/skillIds';

/** The cost of each skill level. */
const skillUpgradeConsumptionTable = table(
  'SkillUpgradeConsumption',
  skillIds.flatMap((skill) =>
    curve(1, lastSkillLevel, (level) => ({
      _id: `${skill}_${level}`,
      species: Item.coins,
      consumptionCoins: round2(500 + 10 * level ** 2),
      drawing: scrollOf(skill),
      consumptionDrawings: 2 + Math.round(0.018 * level ** 2),
    })),
  ),
);

export default skillUpgradeConsumptionTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillUpgradeConsumption: ColumnsOf<typeof skillUpgradeConsumptionTable>;
  }
}
