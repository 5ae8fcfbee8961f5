import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** A hundred free draws, spread over the first levels. A row's id is the level to clear. */
const levels = [2, 3, 4, 5, 6, 10, 13, 15, 17, 20];

const hundredEventRewardsTable = table(
  'HundredEventRewards',
  levels.map((level) => ({ _id: level, rewards: gives({ gemKeys: 10 }) })),
);

export default hundredEventRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    HundredEventRewards: ColumnsOf<typeof hundredEventRewardsTable>;
  }
}
