import { boxes, prices } from '#bundles/excel/offers/draws';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** A box that the player chooses from names its items. It isn't sold by the draw. */
const choice = {
  _id: 'DrawingChoice',
  guarantee: 0,
  price1: [],
  price10: [],
  value: [1, 2, 3, 4, 5, 6].map((slot) => ({ id: `4000${slot}`, quality: 3, weight: 1 })),
};

const itemBoxTable = table('itemBox', [
  ...boxes.map((box) => ({
    _id: box.id,
    guarantee: box.guarantee,
    ...prices(box),
    value: box.odds.flatMap((weight, i) => (weight > 0 ? [{ quality: i + 1, weight }] : [])),
  })),
  choice,
]);

export default itemBoxTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    itemBox: ColumnsOf<typeof itemBoxTable>;
  }
}
