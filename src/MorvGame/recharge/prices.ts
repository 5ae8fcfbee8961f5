/** Prices as players read them: in money, or in gift cards where nothing else pays. */
import { assets, SpriteFrame } from '#engine/assets';
import { textPictures } from '#engine/widgets/textPictures';
import { hasChannelPayment } from '#game/recharge/channelPayment';
import { isOnTikTok } from '#main/core/config/platform';
import { type Price, voucherPrice } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { productionPriceConfig } from '#main/tables/initConfig';

/** An em space, over which texts show the gift card. */
const GIFT_CARD = '\u2003';

textPictures.set(
  GIFT_CARD,
  () => assets.take('PropIcon', `item/item_${Item.vouchers}`, SpriteFrame)?.picture,
);

/** Whether this build and login can pay with money. */
export const takesMoney = (): boolean => isOnTikTok() || (NativeMgr.Inst.isSDK() && hasChannelPayment());

/** `cost` is the price in money. What isn't on offer has no price. */
export function priceText(offer: (Price & { cost?: string }) | undefined): string {
  if (!offer) return '';
  const { cost, ...price } = offer;
  return takesMoney() ? cost || `$${price.amountInYuan}` : giftCards(voucherPrice(price));
}

/** Returns the price of a row of "ProductionPrice", to which the `payId` of an offer refers. */
export function listedPriceText(payId: string | undefined): string {
  const row = productionPriceConfig.GetConfig(payId ?? '');
  return priceText(row && { cost: row.cost, amountInYuan: row.priceStandard, amountInCents: row.price });
}

/** The number stays on the gift card's line. */
export const giftCards = (count: number): string => `${GIFT_CARD}\u00a0\u00a0${Math.ceil(count)}`;
