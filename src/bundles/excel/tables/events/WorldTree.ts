import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';
import { FIRST_WISH_SLOT } from '#main/net/contracts/smallEvents';

/** From the top of the tree down. Each tier has one slot more, and its slots are likelier. */
const tiers: readonly (readonly [weight: number, slots: readonly Goods[]])[] = [
  [4, [{ fineGemKeys: 2 }]],
  [8, [{ diamonds: 80 }, { washingBags: 2 }]],
  [12, [{ gemKeys: 1 }, { drawingChoices: 1 }, { wallRunes: 1 }]],
  [16, [{ coins: 5000 }, { wallStones: 15 }, { circleShards: 10 }, { washing: 1 }]],
];

/** The slots of the wish tree. Winning the top one ends a stage. */
const worldTreeTable = table(
  'WorldTree',
  tiers
    .flatMap(([weight, slots]) => slots.map((goods) => ({ weight, rewards: gives(goods) })))
    .map((slot, i) => ({ _id: FIRST_WISH_SLOT + i, ...slot })),
);

export default worldTreeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WorldTree: ColumnsOf<typeof worldTreeTable>;
  }
}
