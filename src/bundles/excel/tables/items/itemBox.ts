import { boxes, prices } from '#bundles/excel/offers/draws';
import { type ColumnsOf, table } from '#bundles/excel/table';

const itemBoxTable = table(
  'itemBox',
  boxes.map((box) => ({
    _id: box.id,
    guarantee: box.guarantee,
    ...prices(box),
    value: box.odds.flatMap((weight, i) => (weight > 0 ? [{ quality: i + 1, weight }] : [])),
  })),
);

export default itemBoxTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    itemBox: ColumnsOf<typeof itemBoxTable>;
  }
}
