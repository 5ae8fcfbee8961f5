import { price } from '#bundles/excel/offers/prices';
import { rankBoosts } from '#bundles/excel/offers/rankBoosts';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';

const Daily = 1;

const timeLimitedRankPayShopTable = table(
  'TimeLimitedRankPayShop',
  rankBoosts.map(({ id, activityType, yuan, items, times }) => ({
    _id: id,
    activityType,
    name: text('冲榜助力', 'Rank Boost'),
    items,
    limitType: Daily,
    times,
    ...price(yuan),
  })),
);

export default timeLimitedRankPayShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TimeLimitedRankPayShop: ColumnsOf<typeof timeLimitedRankPayShopTable> & { androidValue?: Text };
  }
}
