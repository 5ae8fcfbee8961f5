import { GEM_PRICE, tenthsOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import { gems } from '#bundles/excel/things/gems';
import { gives } from '#bundles/excel/things/goods';
import type { Stack } from '#bundles/excel/things/items';

const Daily = 1;
const Weekly = 2;
const Monthly = 3;
const Gems = 5;

/**
 * Gift packs sold for diamonds, sorted by `amountInCents`. The discount tells what tenth of their goods' price in the
 * shop they cost.
 */
const gift = (
  _id: string,
  activityType: number,
  name: [string, string],
  diamonds: number,
  times: number,
  items: readonly (Stack & { type?: number; quality?: number })[],
) => ({
  _id,
  activityType,
  name: text(...name),
  price: diamonds,
  times,
  discount: diamonds ? tenthsOf(items, diamonds) : undefined,
  items,
  amountInCents: diamonds,
});

const GEM_QUALITY = 4;

/** Single gems, of which each player is offered a few a day. */
const gemGifts = gems
  .filter(({ values }) => values[GEM_QUALITY - 1])
  .slice(0, 12)
  .map(({ id, fits }, i) =>
    gift(`5001_${i + 1}`, Gems, ['精选宝石', 'Choice Gem'], GEM_PRICE, 1, [
      { id: String(id), count: 1, rtype: 2, type: fits[i % fits.length], quality: GEM_QUALITY },
    ]),
  );

const giftEventTable = table('GiftEvent', [
  gift('1001_0', Daily, ['每日免费礼包', 'Free Daily Gift'], 0, 1, gives({ coins: 1000, stamina: 10 })),
  gift('1001_2', Daily, ['卷轴礼包', 'Scroll Gift'], 60, 2, gives({ scrolls: 6 })),
  gift('1001_3', Daily, ['金币礼包', 'Coin Gift'], 60, 2, gives({ coins: 12000 })),
  gift('1001_4', Daily, ['图纸礼包', 'Drawing Gift'], 60, 2, gives({ drawings: 8 })),
  gift('2001_0', Weekly, ['每周礼盒', 'Weekly Box'], 30, 1, gives({ scrolls: 5, drawings: 5, coins: 5000 })),
  gift('1002_2', Weekly, ['宝石礼包', 'Gem Gift'], 500, 1, gives({ gemKeys: 12 })),
  gift('1002_3', Weekly, ['城墙礼包', 'Wall Gift'], 300, 2, gives({ wallStones: 150, wallRunes: 3 })),
  gift('1002_4', Weekly, ['洗练礼包', 'Refining Gift'], 280, 2, gives({ washing: 6, washingBags: 2 })),
  gift('1002_5', Weekly, ['体力礼包', 'Energy Gift'], 160, 1, gives({ stamina: 60, coins: 3000 })),
  gift('1003_1', Monthly, ['每月惊喜', 'Monthly Surprise'], 60, 1, gives({ gemKeys: 2, stamina: 20 })),
  gift('1003_2', Monthly, ['璀璨礼包', 'Radiant Gift'], 2000, 1, gives({ fineGemKeys: 10 })),
  gift(
    '1003_3',
    Monthly,
    ['法阵礼包', 'Circle Gift'],
    1000,
    2,
    gives({ circleShards: 300, circleCores: 10 }),
  ),
  gift(
    '1003_4',
    Monthly,
    ['成长礼包', 'Growth Gift'],
    1200,
    2,
    gives({ scrolls: 50, drawings: 50, coins: 25000 }),
  ),
  ...gemGifts,
]);

export default giftEventTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GiftEvent: ColumnsOf<typeof giftEventTable> & { lable?: Text; cost?: Text; androidValue?: Text };
  }
}
