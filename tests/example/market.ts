/*
 * Lays out the shop popup for MarketCmpt, with the diamond balance in the header and offers in
 * three columns. The names diamonds, list and offerPrefab must match that component's fields.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { MarketCmpt } from '#tests/example/MarketCmpt';
import marketOffer from '#tests/example/marketOffer';

export default panel(
  MarketCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'main_shop',
      close: 'doClose',
      header: ui.row(
        { gapX: 12 },
        ui.sprite('PropIcon/item/item_10001', { w: 64, h: 64 }),
        ui.text('', { name: 'diamonds', as: 'diamonds' }),
      ),
      list: 'list',
      columns: 3,
    }),
  () => ({ offerPrefab: marketOffer }),
);
