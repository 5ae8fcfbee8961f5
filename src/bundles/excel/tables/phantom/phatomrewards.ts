import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';
import { Item } from '#main/player/items/Item';

const steps = [1, 3, 5, 7, 10, 13, 16, 20, 24, 28, 32, 36, 40, 45, 50];

/** The second reward of a tier. Only the first is on display. */
function extra(i: number): Goods {
  if (i % 2 === 0) return { wallStones: 5 + i };
  return i % 4 === 1 ? { runeChoices: 1 } : { coreChoices: 1 };
}

/** Rewards for levels reached against the day's boss; the last is the grand prize. */
const phatomrewardsTable = table(
  'phatomrewards',
  steps.map((bosslevel, i) => ({
    _id: String(i + 1),
    bosslevel,
    reward: gives({
      ...(i % 3 === 2 ? { diamonds: 20 + 10 * i } : { wallRunes: 2 + i }),
      ...extra(i),
    }),
    itemBox_rewards: i === steps.length - 1 ? Item.fineGemKeys : '',
  })),
);

export default phatomrewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    phatomrewards: ColumnsOf<typeof phatomrewardsTable>;
  }
}
