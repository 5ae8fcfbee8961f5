/*
 * Builds six wish lists, two for each type from 1 to 3. Rewards and costs are split into parallel
 * arrays, so the cost at an index belongs to the reward at the same index.
 */
import { type Goods, gives } from '#bundles/excel/goods';
import type { Stack } from '#bundles/excel/items';
import { table, text } from '#bundles/excel/table';

/** A list of wishes for each kind of chest. Each wish costs a number of full bottles. */
const list = (_id: number, type: number, cn: string, en: string, wishes: readonly [Stack, number][]) => ({
  _id,
  type,
  name: text(cn, en),
  reward: wishes.map(([reward]) => reward),
  cost: wishes.map(([, bottles]) => bottles),
});

/**
 * Keeps only the first stack that gives returns, so pass goods with a single entry; further ones
 * would be dropped.
 */
const good = (goods: Goods): Stack => gives(goods)[0]!;

/**
 * Row 106 gets the cost [2, 2]; wishes in the other lists take one bottle each.
 */
export default table('WishbBottle', [
  list(101, 1, '宝石愿望', 'Gem Wish', [
    [good({ purpleGems: 1 }), 1],
    [good({ washing: 50 }), 1],
  ]),
  list(102, 1, '璀璨宝石愿望', 'Radiant Gem Wish', [
    [good({ orangeGems: 1 }), 1],
    [good({ fineWashing: 30 }), 1],
  ]),
  list(103, 2, '装备愿望', 'Gear Wish', [
    [good({ drawingChoices: 2 }), 1],
    [good({ gearKeys: 10 }), 1],
  ]),
  list(104, 2, '璀璨装备愿望', 'Radiant Gear Wish', [
    [good({ shards: 300 }), 1],
    [good({ fineGearKeys: 5 }), 1],
  ]),
  list(105, 3, '英雄愿望', 'Hero Wish', [[{ id: '71002', count: 1 }, 1]]),
  list(106, 3, '璀璨英雄愿望', 'Radiant Hero Wish', [
    [{ id: '71101', count: 1 }, 2],
    [{ id: '74101', count: 1 }, 2],
  ]),
]);
