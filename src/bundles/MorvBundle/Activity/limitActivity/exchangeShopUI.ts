/*
 * Lays out the exchange shop popup, with a sales pitch and the star diamond balance on top and a
 * three-column scrolling list below. The card layout is handed over as Item by the last function,
 * apart from the tree itself, so the list starts with no cards and they are made from that layout
 * later.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import exchangeShopItem from '#bundles/MorvBundle/Activity/limitActivity/exchangeShopItem';
import { salesTalk } from '#bundles/screens/shop/pieces';
import { ExchangeShopCmpt } from '#game/shop/exchange/ExchangeShopCmpt';

export default panel(
  ExchangeShopCmpt,
  (ui) =>
    popup(ui, {
      title: 'shop_exchange',
      close: 'doClose',
      h: 1720,
      header: salesTalk(
        ui,
        'shop_exchangePitch',
        ui.sprite(
          'kit/pill',
          { w: 300, h: 76, x: 186, y: -88 },
          ui.sprite('PropIcon/item/item_Star_Diamond', { ...square(92), x: -120, y: 2 }),
          ui.text('', { as: 'StarNum', ...oneLine(200, 44), x: 30 }),
        ),
      ),
      body: ui.scroll({ as: 'List', columns: 3, flow: { gapY: 22, paddingTop: 10, paddingBottom: 20 } }),
    }),
  () => ({ Item: exchangeShopItem }),
);
