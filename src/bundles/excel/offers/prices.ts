import { type Text, text } from '#bundles/excel/table';

/** What the steps in yuan cost elsewhere, in cents. */
const cents: Readonly<Record<number, number>> = {
  1: 29,
  3: 49,
  6: 99,
  12: 199,
  18: 299,
  30: 499,
  45: 699,
  68: 999,
  98: 1499,
  128: 1999,
  198: 2999,
  328: 4999,
  648: 9999,
};

export const priceSteps = Object.keys(cents).map(Number);

export const priceText = (yuan: number): Text => text(`￥${yuan}`, `$${(cents[yuan]! / 100).toFixed(2)}`);

/** The price columns of a row that is sold for real money. Its product goes by the row's own id. */
export const price = (yuan: number) => ({
  amountInYuan: yuan,
  amountInCents: cents[yuan]!,
  cost: priceText(yuan),
  androidId: '',
  iosId: '',
});

/** The price row that offers of the shop tables point to. */
export const priceId = (yuan: number): string => `price${yuan}`;
