/*
 * Wraps a page view between a left and a right arrow for giftInShopBoxCmpt. It gets giftInShopItem
 * as pagePrefab, and each page turn calls updateBtn.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import giftInShopItem, { GIFT_PAGE } from '#bundles/MorvBundle/shop/giftInShopItem';
import { giftInShopBoxCmpt } from '#game/recharge/gifts/giftInShopBoxCmpt';

/**
 * Both arrows start hidden. At x 410 and 92 wide they reach 456, slightly past the page edge at
 * 450.
 */
const ARROW = { w: 92, h: 124, tone: 'blue', ...HIDDEN } as const;

export default panel(
  giftInShopBoxCmpt,
  (ui) =>
    ui.node(
      GIFT_PAGE,
      ui.pageView({ name: 'pageView', as: 'pageView', ...GIFT_PAGE, onTurn: { method: 'updateBtn' } }),
      ui.button(
        '',
        { node: 'left', tap: 'onLeft', x: -410, ...ARROW },
        ui.sprite('kit/icon/arrow', { ...square(56), y: 4, angle: -90 }),
      ),
      ui.button(
        '',
        { node: 'right', tap: 'onRight', x: 410, ...ARROW },
        ui.sprite('kit/icon/arrow', { ...square(56), y: 4, angle: 90 }),
      ),
    ),
  () => ({ pagePrefab: giftInShopItem }),
);
