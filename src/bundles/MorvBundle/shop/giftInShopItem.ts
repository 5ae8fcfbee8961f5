/*
 * Draws one gift page for giftInShopItemCmpt: title, goods tray, value seal, and a buy button that
 * shares its place with a sold-out picture and an unlock notice.
 */
import { panel } from '#bundles/kit/Layout';
import { priceButton } from '#bundles/kit/offerCell';
import { HIDDEN, square } from '#bundles/kit/places';
import { seal, tray } from '#bundles/screens/recharge/pieces';
import { giftInShopItemCmpt } from '#game/recharge/gifts/giftInShopItemCmpt';

/**
 * Exported because the page view and the node that hosts it use the same size; pages of another
 * size would not match the view.
 */
export const GIFT_PAGE = { w: 900, h: 680 } as const;

/**
 * The buy button starts visible while soldout and unlockBox start hidden at nearly the same
 * height, so showing either without hiding the button makes them overlap.
 */
export default panel(giftInShopItemCmpt, (ui) =>
  ui.node(
    GIFT_PAGE,
    ui.rich('', { as: 'title', color: '#ffffff', fontSize: 60, w: 560, y: 236 }),
    tray(
      ui,
      { w: 680, h: 240 },
      ui.row({ name: 'itemList', node: 'itemList', h: 154, gapX: 22, scale: 1.15 }),
    ),
    seal(ui, { node: 'zk', x: 335, y: 190 }, { as: 'zkValue' }, 'fanli'),
    priceButton(
      ui,
      { as: 'btn_Buy', tap: 'onbuy', w: 420, h: 128, y: -236 },
      { as: 'buyPrice' },
      { picture: 'PropIcon/item/item_10001' },
    ),
    ui.sprite('', { name: 'soldout', as: 'soldout', w: 340, h: 120, y: -230, ...HIDDEN }),
    tray(
      ui,
      { name: 'unlockBox', node: 'unlockBox', w: 680, h: 128, y: -236, ...HIDDEN },
      ui.sprite('kit/icon/lock', { ...square(80), x: -275 }),
      ui.rich('', { as: 'unlockTxt', color: '#ffffff', fontSize: 36, w: 540, x: 45 }),
    ),
  ),
);
