import { itemCell } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { offerCell } from '#bundles/kit/offerCell';
import { MarketOfferCmpt } from '#tests/example/MarketOfferCmpt';

export default panel(MarketOfferCmpt, (ui) =>
  offerCell(ui, {
    offerName: { as: 'itemName' },
    cells: [itemCell(ui, { quality: 3, icon: { as: 'icon' }, count: { as: 'count' } })],
    buy: { tap: 'onBuy' },
    price: { as: 'price' },
    priceIcon: { picture: 'PropIcon/item/item_10001' },
  }),
);
