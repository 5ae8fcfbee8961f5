import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/world/tasks';

/** Offers that must be taken in order; every second one is free. */
const chain = [
  [0, rewards('10001', 50)],
  [1, rewards('90000', 15, '10001', 60)],
  [0, rewards('Gbox1', 2)],
  [6, rewards('Gbox1', 10, '10001', 100)],
  [0, rewards('10001', 200)],
  [12, rewards('Gbox2', 5, '5000000', 1)],
] as const;

const newPlayerDiscountsTable = table(
  'NewPlayerDiscounts',
  chain.map(([yuan, items], i) => ({
    _id: i + 1,
    name: text(`新手特惠${i + 1}`, `Newcomer Offer ${i + 1}`),
    items,
    ...(yuan === 0 ? { amountInYuan: 0, amountInCents: 0, cost: text('免费', 'Free') } : price(yuan)),
  })),
);

export default newPlayerDiscountsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    NewPlayerDiscounts: ColumnsOf<typeof newPlayerDiscountsTable>;
  }
}
