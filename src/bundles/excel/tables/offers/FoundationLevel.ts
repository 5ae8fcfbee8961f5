import { funds, tierId } from '#bundles/excel/offers/funds';
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** The paid tracks of the funds. */
const foundationLevelTable = table(
  'FoundationLevel',
  funds.flatMap(({ prices }, i) =>
    ([1, 2] as const).map((track) => ({
      _id: tierId(i + 1, track),
      drValue: 500,
      ...price(prices[track - 1]!),
    })),
  ),
);

export default foundationLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    FoundationLevel: ColumnsOf<typeof foundationLevelTable>;
  }
}
