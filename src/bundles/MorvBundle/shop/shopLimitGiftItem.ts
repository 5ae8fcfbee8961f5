/*
 * Builds a limited gift card for ShopLimitGiftItemCmpt from the shared gift parts plus a timer
 * pill.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { Ui } from '#bundles/kit/Ui';
import { giftCard, giftParts } from '#bundles/screens/shop/giftCells';
import { cardArt, shelved } from '#bundles/screens/shop/pieces';
import { ShopLimitGiftItemCmpt } from '#game/shop/offers/ShopLimitGiftItemCmpt';

/**
 * Only the goods' y is replaced in a copy of giftCard, so other cards keep theirs. At 62 the goods
 * sit above the pill, which spans -65 to -19.
 */
export default panel(ShopLimitGiftItemCmpt, (ui) =>
  shelved(
    ui,
    { as: 'bg', picture: cardArt(1) },
    ...giftParts(Ui.sharing(ui), { ...giftCard, goods: { ...giftCard.goods, y: 62 } }),
    ui.sprite(
      'kit/pill',
      { node: 'limitNode', w: 312, h: 46, y: -42, ...HIDDEN },
      ui.text('', { as: 'limitTime', ...oneLine(300, 29) }),
    ),
  ),
);
