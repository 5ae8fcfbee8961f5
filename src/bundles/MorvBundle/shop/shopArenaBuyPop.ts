/*
 * Lays out the purchase dialog for one arena item: the item cell, its name and limit, and a price
 * button that calls onBuy.
 */
import { panel } from '#bundles/kit/Layout';
import { priceButton } from '#bundles/kit/offerCell';
import { HIDDEN } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import item from '#bundles/MorvBundle/Base/item';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { ShopArenaBuyPopCmpt } from '#game/shop/older/ShopArenaBuyPopCmpt';

/**
 * The button is bound twice, as btn and as the node btn_Buy, so both names must survive a change.
 * The soldout label starts hidden in the same footer.
 */
export default panel(ShopArenaBuyPopCmpt, (ui) =>
  popup(ui, {
    title: 'arenaBuyTitle',
    close: 'doClose',
    w: 800,
    body: [
      ui.use(item, { as: 'item' }),
      ui.text('', { as: 'itemName', fontSize: 42 }),
      ui.text('', { as: 'limit', look: 'faint', fontSize: 32 }),
    ],
    footer: [
      priceButton(
        ui,
        { as: 'btn', node: 'btn_Buy', h: 110, tap: 'onBuy' },
        { as: 'price' },
        { picture: 'PropIcon/item/item_10001' },
      ),
      ui.label('boxSoldOut', { node: 'soldout', look: 'bad', fontSize: 44, ...HIDDEN }),
    ],
  }),
);
