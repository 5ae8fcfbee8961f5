/*
 * Describes the two paid tracks of the battle pass and rates each against its price, using the
 * reward rows that BattlePass has already built.
 */
import { price } from '#bundles/excel/offers/prices';
import { inDiamonds, valueOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import battlePass from '#bundles/excel/tables/offers/BattlePass';
import type { Stack } from '#bundles/excel/things/items';

type Rewards = (typeof battlePass.rows)[number];

/** A paid track, with what all its rewards are worth. */
const track = (_id: number, name: Text, yuan: number, rewards: (level: Rewards) => readonly Stack[]) => ({
  _id,
  name,
  drValue: valueOf(battlePass.rows.flatMap(rewards), inDiamonds(yuan)),
  ...price(yuan),
});

/**
 * Each selector picks one reward column, and track adds it up over all pass levels. The extra
 * restart row holds empty lists, so it adds nothing to drValue.
 */
const battlePassLevelTable = table('BattlePassLevel', [
  track(1001, text('进阶战令', 'Advanced Pass'), 30, ({ msRewards1 }) => msRewards1),
  track(1002, text('豪华战令', 'Luxury Pass'), 68, ({ msRewards2 }) => msRewards2),
]);

export default battlePassLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    BattlePassLevel: ColumnsOf<typeof battlePassLevelTable>;
  }
}
