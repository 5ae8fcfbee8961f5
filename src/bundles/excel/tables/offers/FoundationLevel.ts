/*
 * Crosses every fund with every track to get one priced row per pair. Ids count both from 1
 * through tierId, as the cost columns of FoundationType do, so the two must change together.
 */
import { funds, returnOf, tierId, tracks } from '#bundles/excel/offers/funds';
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** The paid tracks of the funds. */
const foundationLevelTable = table(
  'FoundationLevel',
  funds.flatMap((fund, i) =>
    tracks.map((track, j) => ({
      _id: tierId(i + 1, j + 1),
      name: fund.name,
      drValue: returnOf(fund, track),
      ...price(track.yuan),
    })),
  ),
);

export default foundationLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    FoundationLevel: ColumnsOf<typeof foundationLevelTable>;
  }
}
