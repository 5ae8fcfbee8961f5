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
    smallCard(
      ui,
      ui.sprite(cardArt(1), { as: 'bg', ...CARD }),
      ...giftParts(Ui.sharing(ui), giftCard),
      ...adAndDiscount(ui, giftCard),
    ),
  () => ({ lanstiao: frameAt(cardArt(4)) }),
);
