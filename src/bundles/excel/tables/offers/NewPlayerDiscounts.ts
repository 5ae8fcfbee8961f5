/*
 * Turns a chain of six newcomer offers into rows numbered from 1. The position in the chain sets
 * both the id and the number in the name.
 */
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Offers that must be taken in order; every second one is free. */
const chain = [
  [0, gives({ diamonds: 50 })],
  [1, gives({ scrolls: 15, diamonds: 60 })],
  [0, gives({ gemKeys: 2 })],
  [6, gives({ gemKeys: 10, diamonds: 100 })],
  [0, gives({ diamonds: 200 })],
  [12, gives({ fineGemKeys: 5, orangeGems: 1 })],
] as const;

/**
 * Free steps bypass price() and fill in the same amount and cost columns by hand, so that the cost
 * reads "Free" instead of a sum of zero.
 */
const newPlayerDiscountsTable = table(
  'NewPlayerDiscounts',
  chain.map(([yuan, items], i) => ({
    _id: i + 1,
    name: text(`新手特惠${i + 1}`, `New Player Special ${i + 1}`),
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
