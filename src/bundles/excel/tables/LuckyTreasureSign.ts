/*
 * Turns seven day entries into rows, each with a free and a senior reward list converted by gives.
 * The position in the list sets the id, so reordering entries moves gifts to other days.
 */
import { type Goods, gives } from '#bundles/excel/goods';
import { table } from '#bundles/excel/table';

const days: readonly (readonly [free: Goods, senior: Goods])[] = [
  [{ treasureKeys: 1 }, { treasureKeys: 3 }],
  [{ coins: 5000 }, { diamonds: 200 }],
  [{ treasureKeys: 1 }, { treasureKeys: 3 }],
  [{ scrolls: 10 }, { scrollChoices: 3 }],
  [{ treasureKeys: 1 }, { treasureKeys: 5 }],
  [{ gems: 1 }, { purpleGems: 1 }],
  [{ treasureKeys: 2 }, { crystals: 1 }],
];

export default table(
  'LuckyTreasureSign',
  days.map(([free, senior], i) => ({
    _id: i + 1,
    freeRewards: gives(free),
    seniorRewards: gives(senior),
    fillCheck: 50,
  })),
);
