import { giftPacks } from '#bundles/excel/offers/giftPacks';
import { shelfPrices, tenthsOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import { gems } from '#bundles/excel/things/gems';
import { gives } from '#bundles/excel/things/goods';
import type { Stack } from '#bundles/excel/things/items';

const Gems = 5;

/**
 * Gift packs sold for diamonds, sorted by `amountInCents`. The discount tells what tenth of their goods' price on
 * the shop's shelves they cost.
 */
const gift = (
  _id: string,
  activityType: number,
  name: readonly [cn: string, en: string],
  diamonds: number,
  times: number,
  items: readonly (Stack & { type?: number; quality?: number })[],
) => ({
  _id,
  activityType,
  name: text(...name),
  price: diamonds,
  times,
  discount: diamonds ? tenthsOf(items, diamonds, shelfPrices) : undefined,
  items,
  amountInCents: diamonds,
});

const GEM_QUALITY = 4;
const GEM_PRICE = 480;

/** Single gems, of which each player is offered a few a day. */
const gemGifts = gems
  .filter(({ values }) => values[GEM_QUALITY - 1])
  .slice(0, 12)
  .map(({ id, fits }, i) =>
    gift(`5001_${i + 1}`, Gems, ['精选宝石', 'Choice Gem'], GEM_PRICE, 1, [
      { id: String(id), count: 1, rtype: 2, type: fits[i % fits.length], quality: GEM_QUALITY },
    ]),
  );

const giftEventTable = table('GiftEvent', [
  ...giftPacks.map(({ id, activityType: type, name, diamonds, times, goods }) =>
    gift(id, type, name, diamonds, times, gives(goods)),
  ),
  ...gemGifts,
]);

export default giftEventTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GiftEvent: ColumnsOf<typeof giftEventTable> & { lable?: Text; cost?: Text; androidValue?: Text };
  }
}
