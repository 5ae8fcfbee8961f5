/*
 * Lays out one offer cell. The names itemName, goods, price and onBuy must match the members of
 * MarketOfferCmpt.
 */
import { panel } from '#bundles/kit/Layout';
import { offerCell } from '#bundles/kit/offerCell';
import { MarketOfferCmpt } from '#tests/example/MarketOfferCmpt';

export default panel(MarketOfferCmpt, (ui) =>
  offerCell(ui, {
    offerName: { as: 'itemName' },
    goods: { node: 'goods' },
    buy: { tap: 'onBuy' },
    price: { as: 'price' },
    priceIcon: { picture: 'PropIcon/item/item_10001' },
  }),
);
