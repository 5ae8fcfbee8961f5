/*
 * Builds the wide row form of a gift offer for ShopGiftItemCmpt, handing one table of positions to
 * adOrGift, which supplies the parts.
 */
import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import { adOrGift, type GiftPlan } from '#bundles/screens/shop/giftCells';
import { GIFT_WINDOW } from '#bundles/screens/shop/pictures';
import { onCard, shopArt } from '#bundles/screens/shop/pieces';
import { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';

const ROW = { w: 880, h: 250 };
const BUTTON_X = 294;

/**
 * Positions count from the row's middle. The goods reach from -266 to 134 and the button from 166
 * to 422, so they stay apart and inside the row's half width of 440.
 */
const plan: GiftPlan = {
  name: { ...oneLine(520, 36), x: -138, y: 82 },
  goods: { w: 400, x: -66, y: -28 },
  limit: { ...onCard.limit, w: 256, x: BUTTON_X, y: -72 },
  button: { w: 256, h: 96, x: BUTTON_X, y: 6 },
  stamp: { ...onCard.stamp, x: BUTTON_X, y: 0 },
  badge: { ...onCard.badge, x: 414, y: 50 },
  discount: { x: 356, y: 82, angle: -8 },
};

export default panel(
  ShopGiftItemCmpt,
  (ui) =>
    ui.node(
      ROW,
      ui.sprite('kit/panel/row', { as: 'bg', ...ROW }),
      ui.sprite(shopArt('giftWindow'), { ...GIFT_WINDOW, x: -138 }),
      ...adOrGift(ui, plan),
    ),
  () => ({ lanstiao: frameAt(shopArt('freeRow')) }),
);
