import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { piece } from '#bundles/excel/things/goods';

/** The player picks one weapon; each boosts two skill series. */
const weaponGiftTable = table('WeaponGift', [
  {
    _id: 'GS1011',
    title: text('武器特惠', 'Weapon Special'),
    ...price(30),
    items: [piece(2, 5, 4, 1, 2), piece(2, 5, 4, 3, 5), piece(2, 5, 4, 4, 6)],
  },
]);

export default weaponGiftTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WeaponGift: ColumnsOf<typeof weaponGiftTable> & {
      /** The share taken off the price, and the highest rebate in percent. */
      discount?: number;
      RebateRate?: number;
    };
  }
}
