/*
 * Builds the small card form of a gift offer for ShopGiftItemCmpt, the same component that drives
 * the wide row, so a change there affects both.
 */
import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { adOrGift, giftCard } from '#bundles/screens/shop/giftCells';
import { CARD } from '#bundles/screens/shop/pictures';
import { cardArt, smallCard } from '#bundles/screens/shop/pieces';
import { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';

export default panel(
  ShopGiftItemCmpt,
  (ui) => smallCard(ui, ui.sprite(cardArt(1), { as: 'bg', ...CARD }), ...adOrGift(ui, giftCard)),
  () => ({ lanstiao: frameAt(cardArt(4)) }),
);
