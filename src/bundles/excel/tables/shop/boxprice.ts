import { chests, prices } from '#bundles/excel/offers/draws';
import { table } from '#bundles/excel/table';

export default table(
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
