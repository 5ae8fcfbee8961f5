import { type Box, boxes, chests, prices } from '#bundles/excel/offers/draws';
import { type ColumnsOf, table } from '#bundles/excel/table';

const priced = (box: Box) => ({
  _id: box.id,
  itemID: box.id,
  times: 100,
  limitType: 1,
  guarantee: box.guarantee,
  ...prices(box),
});

/** The shop lists no hero box. The common one is paid with an ad that needs the special month card. */
const heroBox = { ...priced(boxes.find(({ id }) => id === 'b70001')!), IsAd_z: 1, IsAd_z_is_tq: 1 };

const boxpriceTable = table('boxprice', [...chests.map(priced), heroBox]);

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
