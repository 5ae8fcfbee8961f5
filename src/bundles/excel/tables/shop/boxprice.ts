import { chests, prices } from '#bundles/excel/offers/draws';
import { type ColumnsOf, table } from '#bundles/excel/table';

const boxpriceTable = table(
  'boxprice',
  chests.map((box) => ({
    _id: box.id,
    itemID: box.id,
    times: 100,
    limitType: 1,
    guarantee: box.guarantee,
    ...prices(box),
  })),
);

export default boxpriceTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    boxprice: ColumnsOf<typeof boxpriceTable> & {
      rewards?: { id: string }[];
      /** A draw is paid by watching an ad. */
      IsAd_z?: number;
      /** That ad needs the special month card. */
      IsAd_z_is_tq?: number;
    };
  }
}
