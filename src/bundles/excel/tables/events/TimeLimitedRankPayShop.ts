/*
 * Turns the rank boosts into rows sold for money, each with a daily limit. The price columns are
 * spread last, so they would win over a field of the same name above them.
 */
import { price } from '#bundles/excel/offers/prices';
import { rankBoosts } from '#bundles/excel/offers/rankBoosts';
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';

const Daily = 1;

const timeLimitedRankPayShopTable = table(
  'TimeLimitedRankPayShop',
  rankBoosts.map(({ id, activityType, name, yuan, items, times }) => ({
    _id: id,
    activityType,
    name,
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
