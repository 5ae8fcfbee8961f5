/*
 * Crosses two activity types with three price tiers, which gives six packs with ids from 501_1 to
 * 502_3.
 */
import { price } from '#bundles/excel/prices';
import { table, text } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/tasks';

const DAILY = 1;

/** Packs that help in the rankings of levels (501) and of power (502). */
export default table(
  'TimeLimitedRankPayShop',
  [501, 502].flatMap((activityType) =>
    [
      [6, rewards('90000', 30, '40000', 30)],
      [30, rewards('Gbox2', 4, '90000', 120)],
      [98, rewards('5000000', 3, 'EqptShard', 500)],
    ].map(([yuan, items], i) => {
      // The cast is needed because the inner arrays are inferred as lists of mixed numbers and
      // rewards, not as pairs. The columns of money are spread into the row, and its cost is
      // repeated as androidValue.
      const money = price(yuan as number);
      return {
        _id: `${activityType}_${i + 1}`,
        activityType,
        name: text('冲榜助力', 'Rank Boost'),
        items,
        rewards: items,
        limitType: DAILY,
        times: 3,
        discount: 0.6,
        ...money,
        androidValue: money.cost,
      };
    }),
  ),
);
