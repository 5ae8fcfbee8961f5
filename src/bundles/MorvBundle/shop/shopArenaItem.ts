/*
 * Draws one arena offer by filling the slots of the common offer cell, so ShopArenaItemCmpt only
 * supplies values and handles onUseItem.
 */
import { panel } from '#bundles/kit/Layout';
import { offerCell } from '#bundles/kit/offerCell';
import item from '#bundles/MorvBundle/Base/item';
import { SOLD_OUT } from '#bundles/screens/boxes/stall';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { ShopArenaItemCmpt } from '#game/shop/older/ShopArenaItemCmpt';

/**
 * The y of -120 follows the SOLD_OUT spread and therefore replaces any y in it; placed before, it
 * could be overridden.
 */
export default panel(ShopArenaItemCmpt, (ui) =>
  offerCell(
    ui,
    {
      offerName: { as: 'itemName', y: 158, h: 80, lineHeight: 38, wrap: true },
      goods: { y: 40 },
      cells: [ui.use(item, { as: 'item' })],
      limit: { as: 'limitNum' },
      buy: { as: 'btn_Buy', tap: 'onUseItem' },
      price: { as: 'buyPrice' },
      priceIcon: { picture: 'PropIcon/item/item_jjcCoin' },
      countdown: { as: 'limitTime', y: -138, fontSize: 36 },
    },
    ui.sprite('', { as: 'soldout', ...SOLD_OUT, y: -120 }),
  ),
);
