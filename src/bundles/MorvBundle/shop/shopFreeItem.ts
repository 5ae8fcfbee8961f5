/*
 * Builds a shop card for ShopItemFreeCmpt, with the name and goods above a foot that stacks the
 * limit and two buttons, and a stamp laid over everything.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import item from '#bundles/MorvBundle/Base/item';
import { CARD } from '#bundles/screens/shop/pictures';
import { adButton, cardArt, onCard } from '#bundles/screens/shop/pieces';
import { ShopItemFreeCmpt } from '#game/shop/page/ShopItemFreeCmpt';

/**
 * The buttons call different handlers, onUseItem and onUseItem_tq. HIDDEN is spread last, so
 * btn_tq starts hidden whatever onCard.button holds.
 */
export default panel(ShopItemFreeCmpt, (ui) =>
  ui.node(
    { picture: cardArt(4), ...CARD },
    ui.text('', { as: 'itemName', ...onCard.name }),
    ui.use(item, { node: 'item', ...onCard.goods }),
    ui.column(
      { name: 'foot', ...onCard.foot, grows: false, fromStart: false },
      ui.text('', { as: 'limitNum', ...onCard.limit }),
      adButton(ui, { node: 'btn_ad', tap: 'onUseItem', ...onCard.button }, { as: 'adPrice' }),
      ui.button('tq_draw', {
        node: 'btn_tq',
        tap: 'onUseItem_tq',
        tone: 'violet',
        ...onCard.button,
        ...HIDDEN,
      }),
    ),
    ui.sprite('', { as: 'soldout', ...onCard.stamp }),
  ),
);
