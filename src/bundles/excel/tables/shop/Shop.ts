import { type ColumnsOf, type Text, table } from '#bundles/excel/table';
import { Item } from '#main/player/items/Item';

const Resources = '1';
const Coins = '2';
const Elsewhere = '3';
const Stamina = '4';
const WishTickets = '5';
const DAILY = 1;

/** Goods sold for diamonds. The first and the last coin pack alternate with one-time free offers. */
const goods = (
  _id: number | string,
  type: string,
  itemID: string,
  count: number,
  price: number,
  times: number,
) => ({
  _id,
  type,
  itemID,
  count,
  price,
  times,
  limitType: DAILY,
  rewards: [{ id: itemID, count }],
});

/** Goods for an ad, whose reward and limit are in the row of "Ad" with the same id. None are sold. */
const forAd = (_id: number, itemID: string, count: number, IsAd_z_is_tq: boolean) => ({
  ...goods(_id, Resources, itemID, count, 0, 0),
  isAd: true,
  IsAd_z: true,
  IsAd_z_is_tq,
});

const shopTable = table('Shop', [
  goods(2001, Coins, Item.coins, 5000, 50, 5),
  goods(2002, Coins, Item.coins, 30000, 280, 5),
  goods(2003, Coins, Item.coins, 80000, 680, 5),
  goods(2004, Coins, Item.coins, 2000, 0, 1),
  goods(1001, Resources, Item.scrolls, 1, 20, 20),
  goods(1002, Resources, Item.drawings, 1, 15, 20),
  goods(1003, Resources, Item.wallStones, 10, 30, 10),
  goods(1004, Resources, Item.wallRunes, 1, 60, 5),
  goods(1005, Resources, Item.gemKeys, 1, 60, 10),
  goods(1006, Resources, Item.fineGemKeys, 1, 280, 5),
  goods(1007, Resources, Item.washing, 1, 40, 10),
  goods(1008, Resources, Item.washingBags, 1, 80, 5),
  goods(1009, Resources, Item.circleShards, 10, 50, 10),
  goods(1010, Resources, Item.chestKeys, 1, 30, 10),
  goods(1013, Resources, Item.runeChoices, 1, 60, 5),
  forAd(1011, Item.washing, 1, false),
  forAd(1012, Item.circleShards, 2, true),
  // These rows limit the treasure box draws.
  goods(3001, Elsewhere, 'b30001', 1, 60, 50),
  goods(3002, Elsewhere, 'b30002', 1, 280, 50),
  goods(3003, Elsewhere, 'b50001', 1, 60, 50),
  goods(3004, Elsewhere, 'b50002', 1, 280, 50),
  goods(3005, Elsewhere, 'b70001', 1, 60, 50),
  goods(3006, Elsewhere, 'b70002', 1, 280, 50),
  goods(5002, Stamina, Item.stamina, 15, 50, 4),
  // The free packs of the races, whose `type` is the race's.
  goods('ATLR_501001', '501', Item.stamina, 10, 0, 1),
  goods('ATLR_502001', '502', Item.scrolls, 3, 0, 1),
  // Sold under the wish tree.
  goods('wt01', WishTickets, Item.wishTickets, 1, 0, 1),
  goods('wt02', WishTickets, Item.wishTickets, 1, 60, 20),
]);

export default shopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Shop: ColumnsOf<typeof shopTable> & { name?: Text };
  }
}
