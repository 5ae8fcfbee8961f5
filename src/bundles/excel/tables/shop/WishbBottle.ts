/*
 * Defines what wish bottles buy: gems, gear boxes and heroes, grouped by `type`. Where a row
 * offers two rewards, `cost` has two numbers as well, so the lists must keep the same length and
 * order: wish 104 pairs 'EquipBox5' with 1 and 'EquipBox6' with 3.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/**
 * The group codes are strings, unlike the numeric `type` that `heroes` computes for its rewards.
 */
const Gems = '1';
const Equipment = '2';
const Heroes = '3';

const boxes = (...ids: string[]) => ids.map((id) => ({ id, count: 1 }));
/**
 * The reward's type comes from the thousands of the hero id: '71002' gives floor(71.002) - 70 = 1
 * and '74101' gives 4. An id that isn't numeric would produce NaN.
 */
const heroes = (...ids: string[]) =>
  ids.map((id) => ({ id, type: Math.floor(Number(id) / 1000) - 70, count: 1, rtype: 3 }));

/** Rewards that full wish bottles can be exchanged for. Costs are in bottles. */
const wishbBottleTable = table('WishbBottle', [
  {
    _id: 101,
    type: Gems,
    name: text('宝石心愿', 'Gem Wish'),
    reward: gives({ purpleGems: 1 }),
    cost: [1],
  },
  {
    _id: 102,
    type: Gems,
    name: text('璀璨宝石心愿', 'Radiant Gem Wish'),
    reward: gives({ orangeGems: 1, redGems: 1 }),
    cost: [1, 3],
  },
  {
    _id: 103,
    type: Equipment,
    name: text('装备心愿', 'Gear Wish'),
    reward: boxes('EquipBox4'),
    cost: [1],
  },
  {
    _id: 104,
    type: Equipment,
    name: text('璀璨装备心愿', 'Radiant Gear Wish'),
    reward: boxes('EquipBox5', 'EquipBox6'),
    cost: [1, 3],
  },
  { _id: 105, type: Heroes, name: text('英雄', 'Hero'), reward: heroes('71002', '74002'), cost: [1, 1] },
  {
    _id: 106,
    type: Heroes,
    name: text('S级英雄', 'S-Rank Hero'),
    reward: heroes('71101', '74101'),
    cost: [2, 2],
  },
]);

export default wishbBottleTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WishbBottle: ColumnsOf<typeof wishbBottleTable>;
  }
}
