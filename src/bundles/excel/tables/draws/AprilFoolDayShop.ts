/*
 * Builds one table of three mask offers that differ in how they are paid for. The free one has no
 * price field, the second costs 240 diamonds for 5 masks, and the pack spreads in whatever fields
 * price(30) returns.
 */
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/**
 * Goes into limitType, so AF1002 gives at most 5 × 5 = 25 masks a day.
 */
const Daily = 1;
const WholeEvent = 2;

/** Masks for free, for diamonds and for money. */
const aprilFoolDayShopTable = table('AprilFoolDayShop', [
  {
    _id: 'AF1001',
    name: text('免费面具', 'Free Mask'),
    rewards: gives({ masks: 1 }),
    cost: text('免费', 'Free'),
    limitType: Daily,
    limitTimes: 1,
  },
  {
    _id: 'AF1002',
    name: text('面具', 'Masks'),
    rewards: gives({ masks: 5 }),
    price: 240,
    cost: text('240钻石', '240 diamonds'),
    limitType: Daily,
    limitTimes: 5,
  },
  {
    _id: 'AF1003',
    name: text('面具礼包', 'Mask Pack'),
    rewards: gives({ masks: 20, wands: 50 }),
    activityType: WholeEvent,
    limitTimes: 3,
    ...price(30),
  },
]);

export default aprilFoolDayShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AprilFoolDayShop: ColumnsOf<typeof aprilFoolDayShopTable>;
  }
}
