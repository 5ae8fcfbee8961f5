import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import item from '#bundles/MorvBundle/Base/item';
import { CARD } from '#bundles/screens/shop/pictures';
import { adButton, cardArt, onCard } from '#bundles/screens/shop/pieces';
import { ShopItemFreeCmpt } from '#game/shop/page/ShopItemFreeCmpt';

/** The band below the goods. Without a limit the button stands in its middle. */
const FOOT = { w: CARD.w, h: 130, y: -136 };

export default panel(ShopItemFreeCmpt, (ui) =>
  ui.node(
    { picture: cardArt(4), ...CARD },
    ui.text('', { as: 'itemName', ...onCard.name }),
    ui.use(item, { node: 'item', ...onCard.goods }),
    ui.column(
      { name: 'foot', ...FOOT, grows: false, fromStart: false },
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
