import { type Text, text } from '#bundles/excel/table';

/** International price in cents for each yuan price tier. */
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

/** The price columns of a row sold for real money. Its product id is the row's id. */
export const price = (yuan: number) => ({
  amountInYuan: yuan,
  amountInCents: cents[yuan]!,
  cost: priceText(yuan),
  androidId: '',
  iosId: '',
});

/** The id of the price row that shop offers refer to. */
export const priceId = (yuan: number): string => `price${yuan}`;
