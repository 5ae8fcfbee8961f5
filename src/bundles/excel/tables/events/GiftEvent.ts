import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/world/tasks';

const Daily = 1;
const Weekly = 2;
const Monthly = 3;

/** Gift packs sold for diamonds, sorted by `amountInCents`. The first of each period is free. */
const gift = (
  _id: string,
  activityType: number,
  name: [string, string],
  diamonds: number,
  times: number,
  discount: number,
  items: ReturnType<typeof rewards>,
) => ({
  _id,
  activityType,
  name: text(...name),
  price: diamonds,
  times,
  discount,
  items,
  amountInCents: diamonds,
});

const giftEventTable = table('GiftEvent', [
  gift('1001_1', Daily, ['每日免费礼包', 'Free Daily Gift'], 0, 1, 0, rewards('10002', 1000, '20002', 10)),
  gift('1001_2', Daily, ['卷轴礼包', 'Scroll Gift'], 60, 2, 0.5, rewards('90000', 6)),
  gift('1001_3', Daily, ['金币礼包', 'Coin Gift'], 60, 2, 0.5, rewards('10002', 12000)),
  gift('1001_4', Daily, ['图纸礼包', 'Drawing Gift'], 60, 2, 0.5, rewards('40000', 8)),
  gift('1002_1', Weekly, ['每周免费礼包', 'Free Weekly Gift'], 0, 1, 0, rewards('10001', 50, '90000', 5)),
  gift('1002_2', Weekly, ['宝石礼包', 'Gem Gift'], 500, 1, 0.4, rewards('Gbox1', 12)),
  gift('1002_3', Weekly, ['城墙礼包', 'Wall Gift'], 300, 2, 0.4, rewards('wallup', 150, 'wallskillup', 3)),
  gift('1003_1', Monthly, ['每月免费礼包', 'Free Monthly Gift'], 0, 1, 0, rewards('10001', 100, 'Gbox1', 2)),
  gift('1003_2', Monthly, ['璀璨礼包', 'Radiant Gift'], 2000, 1, 0.3, rewards('Gbox2', 10)),
  gift('1003_3', Monthly, ['法阵礼包', 'Circle Gift'], 1000, 2, 0.3, rewards('FZSP1', 300, 'FZTP1', 10)),
]);

export default giftEventTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GiftEvent: ColumnsOf<typeof giftEventTable> & { lable?: Text; cost?: Text; androidValue?: Text };
  }
}
