import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import { Ui } from '#bundles/kit/Ui';
import { adAndDiscount, type GiftPlan, giftParts } from '#bundles/screens/shop/giftCells';
import { onCard, shopArt } from '#bundles/screens/shop/pieces';
import { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';

const ROW = { w: 880, h: 250 };
const BUTTON_X = 284;

const plan: GiftPlan = {
  name: { ...oneLine(520, 36), look: 'ink', x: -150, y: 86 },
  goods: { w: 520, x: -150, y: -26 },
  limit: { ...onCard.limit, w: 280, x: BUTTON_X, y: -72 },
  button: { w: 256, h: 96, x: BUTTON_X, y: 6 },
  stamp: { ...onCard.stamp, x: BUTTON_X, y: 0 },
  badge: { ...onCard.badge, x: 406, y: 50 },
  discount: { x: 356, y: 82, angle: -8 },
};

export default panel(
  ShopGiftItemCmpt,
  (ui) => ui.node(ROW, ...giftParts(Ui.sharing(ui), plan, 'kit/panel/row', ROW), ...adAndDiscount(ui, plan)),
  () => ({ lanstiao: frameAt(shopArt('freeRow')) }),
);
