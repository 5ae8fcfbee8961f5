import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

/** Boxes for the whole guild's activity. Guild coins are listed first: they go straight to the member. */
const boxes: Readonly<Record<number, Goods>> = {
  100: { guildCoins: 50, coins: 3000 },
  300: { guildCoins: 80, scrolls: 5 },
  600: { guildCoins: 120, shards: 20 },
  1000: { guildCoins: 180, diamonds: 50 },
  1500: { guildCoins: 250, fineGemKeys: 1 },
};

const guildActiveRewardsTable = table(
  'GuildActiveRewards',
  Object.entries(boxes).map(([_id, goods]) => ({ _id, rewards: gives(goods) })),
);

export default guildActiveRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuildActiveRewards: ColumnsOf<typeof guildActiveRewardsTable>;
  }
}
