import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { Ui } from '#bundles/kit/Ui';
import { adAndDiscount, giftCard, giftParts } from '#bundles/screens/shop/giftCells';
import { CARD } from '#bundles/screens/shop/pictures';
import { cardArt, smallCard } from '#bundles/screens/shop/pieces';
import { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';

export default panel(
  ShopGiftItemCmpt,
  (ui) =>
    smallCard(ui, ...giftParts(Ui.sharing(ui), giftCard, cardArt(1), CARD), ...adAndDiscount(ui, giftCard)),
  () => ({ lanstiao: frameAt(cardArt(4)) }),
);
