/*
 * Sets the cost of 160 hero levels. Coins start at 200 and grow by 3.5% a level, while items start
 * at 2 and gain one every fourth level.
 */
import { round2 } from '#bundles/excel/balance';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';

const heroUpgradeTable = table(
  'HeroUpgrade',
  curve(1, 160, (level) => ({
    _id: level,
    coinCost: round2(200 * 1.035 ** (level - 1)),
    itemCost: 2 + Math.floor(level / 4),
  })),
);

export default heroUpgradeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    HeroUpgrade: ColumnsOf<typeof heroUpgradeTable>;
  }
}
