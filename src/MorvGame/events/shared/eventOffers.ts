import { toastIfOver } from '#game/activity/replies';
import { showGains } from '#game/city/rewards/showGains';
import { listedPriceText } from '#game/recharge/prices';
import { lang } from '#main/lang/Language';
import { PayType } from '#main/net/contracts/shop';
import { postOnce } from '#main/net/spendGuard';
import { SPlayer } from '#main/player/SPlayer';
import { shopNewConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

export type EventOffer = ConfigRow<'ShopNew'>;

/** Returns how often the player has taken a row of "ShopNew". */
export const timesTaken = (id: string | number = ''): number =>
  SPlayer.Inst.hGlobal.shopNewExchange?.[id]?.count ?? 0;

export const offersLeft = ({ _id, payTimes }: EventOffer): number => Math.max(0, payTimes - timesTaken(_id));

export const isFree = ({ payType }: EventOffer): boolean => Number(payType) === PayType.Free;

/** Returns the caption of a row's buy button: "Free", its price, or its cost in items. */
export function priceCaption(offer: EventOffer): string {
  if (isFree(offer)) return lang.format('Free');
  return offer.payId ? listedPriceText(offer.payId) : String(offer.payCost);
}

export const stockText = (offer: EventOffer): string =>
  lang.format('xgcs2', { val: `${offersLeft(offer)}/${offer.payTimes}` });

/** Returns a shop's rows for one edition of its event. */
export const offersOfEdition = (shopType: number, edition: number): EventOffer[] =>
  shopNewConfig.GetTypeArrConfig(shopType).filter(({ templateId }) => Number(templateId) === edition);

/** Takes one unit of a row that costs no money, and shows its goods. `customId` is the choice out of a box. */
export function takeOffer(id: string | number, done?: () => void, customId?: string): void {
  postOnce(
    'global_shopNewExchange',
    { id, count: 1, ...(customId && { customId }) },
    (reply) => {
      SPlayer.Inst.hGlobal.shopNewExchange = reply.shopNewExchange;
      showGains(reply);
      done?.();
    },
    toastIfOver,
  );
}
