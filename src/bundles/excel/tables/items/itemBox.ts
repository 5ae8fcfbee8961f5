import { boxes, prices } from '#bundles/excel/offers/draws';
import { table } from '#bundles/excel/table';

export default table(
  'itemBox',
  boxes.map((box) => ({
    _id: box.id,
    guarantee: box.guarantee,
    ...prices(box),
    value: box.odds.flatMap((weight, i) => (weight > 0 ? [{ quality: i + 1, weight }] : [])),
  })),
);
