/*
 * Lists the diamond gift packs as plain records. The worth calculation reads them too: a pack with
 * a single kind of goods can set that item's lowest price, as 60 diamonds for 6 scrolls make 10
 * each, so changing one may alter the badges of other offers.
 */
import type { Goods } from '#bundles/excel/things/goods';

/**
 * The period is taken from this number and not from the id: 2001_0 is weekly like the 1002 packs.
 */
const Daily = 1;
const Weekly = 2;
const Monthly = 3;

/**
 * The goods must not be empty, since the worth calculation reads the first item of each pack.
 */
const pack = (
  id: string,
  activityType: number,
  name: readonly [cn: string, en: string],
  diamonds: number,
  times: number,
  goods: Goods,
) => ({ id, activityType, name, diamonds, times, goods });

/** The gift packs that anyone can buy for diamonds on every day, in every week and in every month. */
export const giftPacks = [
  pack('1001_0', Daily, ['每日免费礼包', 'Free Daily Gift'], 0, 1, { coins: 1000, stamina: 10 }),
  pack('1001_2', Daily, ['卷轴礼包', 'Scroll Gift'], 60, 2, { scrolls: 6 }),
  pack('1001_3', Daily, ['金币礼包', 'Coin Gift'], 60, 2, { coins: 12000 }),
  pack('1001_4', Daily, ['图纸礼包', 'Blueprint Gift'], 60, 2, { drawings: 8 }),
  pack('2001_0', Weekly, ['每周礼盒', 'Weekly Box'], 30, 1, { scrolls: 5, drawings: 5, coins: 5000 }),
  pack('1002_2', Weekly, ['宝石礼包', 'Gem Gift'], 500, 1, { gemKeys: 12 }),
  pack('1002_3', Weekly, ['城墙礼包', 'Wall Gift'], 300, 2, { wallStones: 150, wallRunes: 3 }),
  pack('1002_4', Weekly, ['洗练礼包', 'Refining Gift'], 280, 2, { washing: 6, washingBags: 2 }),
  pack('1002_5', Weekly, ['体力礼包', 'Energy Gift'], 160, 1, { stamina: 60, coins: 3000 }),
  pack('1003_1', Monthly, ['每月惊喜', 'Monthly Surprise'], 60, 1, { gemKeys: 2, stamina: 20 }),
  pack('1003_2', Monthly, ['璀璨礼包', 'Radiant Gift'], 2000, 1, { fineGemKeys: 10 }),
  pack('1003_3', Monthly, ['法阵礼包', 'Circle Gift'], 1000, 2, { circleShards: 300, circleCores: 10 }),
  pack('1003_4', Monthly, ['成长礼包', 'Growth Gift'], 1200, 2, { scrolls: 50, drawings: 50, coins: 25000 }),
];
