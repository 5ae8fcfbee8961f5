/*
 * Lists two kinds of boxes in one table: those drawn by weighted quality, and those whose contents
 * the player picks from named items. Both share the same columns, so choice boxes fill in empty
 * prices and no guarantee.
 */
import { boxes, prices } from '#bundles/excel/offers/draws';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { slots } from '#bundles/excel/things/gear';
import { skins } from '#bundles/excel/things/skins';
import { Item } from '#main/player/items/Item';

/** A box that the player chooses from names its items. It isn't sold by the draw. */
const choice = (_id: string, value: readonly { id: string; quality: number }[]) => ({
  _id,
  guarantee: 0,
  price1: [],
  price10: [],
  value: value.map(({ id, quality }) => ({ id, quality, weight: 1 })),
});

/**
 * Position in odds stands for quality, counted from 1, and zero weights are dropped: [0, 70, 30]
 * leaves quality 2 with 70 and quality 3 with 30.
 */
const itemBoxTable = table('itemBox', [
  ...boxes.map((box) => ({
    _id: box.id,
    guarantee: box.guarantee,
    ...prices(box),
    value: box.odds.flatMap((weight, i) => (weight > 0 ? [{ quality: i + 1, weight }] : [])),
  })),
  choice(
    Item.drawingChoices,
    slots.map((slot) => ({ id: `4000${slot}`, quality: 3 })),
  ),
  choice(
    Item.outfitChoices,
    skins.filter(({ skill }) => skill),
  ),
]);

export default itemBoxTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    itemBox: ColumnsOf<typeof itemBoxTable>;
  }
}
