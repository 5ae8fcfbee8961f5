import { HIDDEN } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { Ui } from '#bundles/kit/Ui';
import { adButton, countdown, diamondButton, freeFace, onCard, tag } from '#bundles/screens/shop/pieces';
import type { Piece, Place } from '#engine/layout';
import type { GiftCell } from '#game/shop/offers/GiftCell';
import type { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';

type Gift = GiftCell<unknown> & { onUseItem(): void };

/** Where the parts of a gift go. */
export interface GiftPlan {
  name: Place & Partial<Omit<ReturnType<typeof oneLine>, 'look'>> & { look: 'ink' | 'light' };
  /** The room for the rewards. */
  goods: Place;
  limit: GiftPlan['name'];
  button: Place & { w: number };
  stamp: Place;
  badge: Place;
  discount: Place;
  /** A band for the limit and the buttons, in which a button without a limit stands in the middle. */
  foot?: Place;
}

export const giftCard: GiftPlan = {
  ...onCard,
  goods: { ...onCard.goods, w: 286 },
  discount: { x: 100, y: 130, angle: -10 },
  foot: onCard.foot,
};

/** The parts that every gift has on its background. `buttons` may take the place of the price. */
export function giftParts(ui: Ui<Gift>, plan: GiftPlan, ...buttons: Piece[]): Piece[] {
  const foot = [
    ui.text('', { as: 'limitNum', ...plan.limit }),
    diamondButton(
      ui,
      { node: 'btn_Buy', tap: 'onUseItem', ...plan.button },
      { as: 'buyPrice' },
      { as: 'itemIcon' },
      freeFace(ui, 'freeFace', plan.button),
    ),
    ...buttons,
  ];
  return [
    ui.text('', { as: 'itemName', ...plan.name }),
    ui.node({ name: 'goods', h: 154, ...plan.goods }, ui.row({ node: 'itemlist', h: 154, gapX: 12 })),
    ...(plan.foot
      ? [ui.column({ name: 'foot', grows: false, fromStart: false, ...plan.foot }, ...foot)]
      : foot),
    ui.sprite('', { as: 'soldout', ...plan.stamp }),
    ui.sprite('kit/badge', { node: 'red', ...plan.badge }),
  ];
}

/** The parts of a gift that may be an ad or have a discount. */
export function adOrGift(ui: Ui<ShopGiftItemCmpt>, plan: GiftPlan): Piece[] {
  const { button, discount } = plan;
  return [
    ...giftParts(
      Ui.sharing(ui),
      plan,
      adButton(
        ui,
        { node: 'adBtn', tap: 'onAdPick', ...button, ...HIDDEN },
        { as: 'free' },
        { node: 'freeIcon' },
      ),
      ui.sprite(
        'kit/pill',
        { node: 'limitNode', ...button, h: 70, ...HIDDEN },
        ...countdown(ui, button.w, { as: 'limitTime' }),
      ),
    ),
    tag(ui, { node: 'adv', ...discount }, ui.text('', { as: 'fbValue', ...oneLine(116, 34), y: 2 })),
  ];
}
