/*
 * Lays out one card of the exchange shop: background, name, icon, count, limit text and a buy
 * button. The button holds two faces, a free one and a price in star diamonds, and the sold-out
 * stamp takes its own tap, separate from buying. The texts and most pictures are empty here
 * because their values come at run time.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { CARD } from '#bundles/screens/shop/pictures';
import { freeFace, onCard, smallCard } from '#bundles/screens/shop/pieces';
import { ExchangeShopItemCmpt } from '#game/shop/exchange/ExchangeShopItemCmpt';

/**
 * Shared by the free caption and the cost, so the button's lettering keeps one size whichever face
 * it shows.
 */
const CAPTION = { look: 'title', fontSize: 38 } as const;

export default panel(ExchangeShopItemCmpt, (ui) =>
  smallCard(
    ui,
    ui.sprite('', { as: 'Bg', ...CARD }),
    ui.text('', { as: 'Name', ...onCard.name, h: 72, y: 179, lineHeight: 32, wrap: true }),
    ui.sprite('', { as: 'Icon', ...square(160), ...onCard.goods }),
    ui.text('', { as: 'Count', ...oneLine(130, 42), x: 76, y: -34 }),
    ui.text('', { as: 'Desc', ...onCard.limit }),
    ui.button(
      '',
      { node: 'BuyBtn', tap: 'onBuy', ...onCard.button },
      freeFace(ui, 'Free', onCard.button, ui.label('Free', { ...CAPTION, y: 4 })),
      ui.row(
        { node: 'Pay', h: 60, y: 4, gapX: 8 },
        ui.sprite('PropIcon/item/item_Star_Diamond', square(52)),
        ui.text('', { as: 'Cost', ...CAPTION }),
      ),
    ),
    ui.tappable({
      node: 'SoldOut',
      picture: 'ui/Text/售罄_cn',
      tap: 'onSoldOut',
      ...onCard.stamp,
      h: 76,
      y: -162,
    }),
    ui.sprite('kit/badge', { node: 'Red', ...onCard.badge }),
  ),
);
