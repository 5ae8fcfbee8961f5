import { price } from '#bundles/excel/offers/prices';
import { inDiamonds, valueOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import battlePass, { levelPrice, luxuryLevels } from '#bundles/excel/tables/offers/BattlePass';
import { gives } from '#bundles/excel/things/goods';
import type { Stack } from '#bundles/excel/things/items';

type Rewards = (typeof battlePass.rows)[number];

/** A paid track, with what all its rewards and the levels that come with it are worth. */
const track = (
  _id: number,
  name: Text,
  yuan: number,
  levels: number,
  rewards: (level: Rewards) => readonly Stack[],
) => ({
  _id,
  name,
  drValue: valueOf(
    [...battlePass.rows.flatMap(rewards), ...gives({ diamonds: levelPrice * levels })],
    inDiamonds(yuan),
  ),
  ...price(yuan),
});

const battlePassLevelTable = table('BattlePassLevel', [
  track(1001, text('进阶战令', 'Advanced Pass'), 30, 0, ({ msRewards1 }) => msRewards1),
  track(1002, text('豪华战令', 'Luxury Pass'), 68, luxuryLevels, ({ msRewards2 }) => msRewards2),
]);

export default battlePassLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    BattlePassLevel: ColumnsOf<typeof battlePassLevelTable>;
  }
}
