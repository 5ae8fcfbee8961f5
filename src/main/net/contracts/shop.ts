import { DAY } from '#main/core/time/seconds';
import { contract, reply } from '#main/net/contract';
import { flag, id, idOrNone, ignored, whole } from '#main/net/shape';
import type { PityCounters } from '#main/player/boxKinds';
import { Item } from '#main/player/items/Item';
import type { GlobalPart, TasksPart } from '#main/player/records';
import type { CoinAdRecord } from '#main/player/shopRecords';

const MOST_AT_ONCE = 999;

/** The `type` of "global_buy_gift". */
export const GiftType = { Event: 6, Daily: 10 } as const;

/** The `payType` of a "ShopNew" row. */
export const PayType = { Free: 1, Item: 2, Money: 3, Ad: 4 } as const;

/** The `payLimit` of a row that is never restocked. */
export const ONCE_EVER = 1;

/** The column `limitType` of the shops that have one. */
export const LimitType = { none: 0, daily: 1, wholeEvent: 2 } as const;

/** An offer that leads with one of these boxes gives the item of it that the request's `customId` names. */
export const CHOICE_BOXES: readonly string[] = ['PetBox2', Item.outfitChoices, 'WeaponBox'];

/** The `shopType` of the permanent shops of "ShopNew". */
export const ShopType = {
  DailyPacks: 104,
  RankBoosts: 106,
  Exchange: 201,
  FreeItems: 202,
  SkillPacks: 203,
  PushedPacks: 204,
} as const;

/** The starts of some days on the server's calendar. */
export interface RestockDays {
  readonly today: number;
  readonly nextWeek: number;
  readonly nextMonth: number;
}

/** Returns until when a purchase made today counts against a gift's limit, by its `activityType`. */
export function restockDay(activityType: number, { today, nextWeek, nextMonth }: RestockDays): number {
  const restocks: Readonly<Record<number, number>> = { 1: today + DAY, 2: nextWeek, 3: nextMonth };
  return restocks[activityType] ?? today;
}

/** The setting that holds the seconds between two purchases, by row of "Shop". */
export const COIN_PACK_PAUSES: Readonly<Record<string, `GoldshopCountdown${1 | 5 | 500}` | undefined>> = {
  2001: 'GoldshopCountdown500',
  2002: 'GoldshopCountdown1',
  2003: 'GoldshopCountdown5',
};

/** The `activityType` of the gifts that are drawn anew each day. */
export const GEM_GIFT = 5;

/** The row of "GiftEvent" that is free once a day. */
export const FREE_GIFT = '1001_0';

/** The ad that pays the coins of "global_getAdStageCoin". */
export const COIN_AD = '1501';

export const shopContracts = {
  global_exchange: contract(
    { shopId: id, count: whole(1, MOST_AT_ONCE) },
    reply<{ box_count_list?: Partial<PityCounters> }>(),
  ),
};

export const offerContracts = {
  global_shopNewExchange: contract(
    { id, count: whole(1, MOST_AT_ONCE), customId: idOrNone },
    reply<Pick<GlobalPart, 'shopNewExchange'>>(),
  ),
};

export const freeItemContracts = {
  global_pickShopNew202Amass: contract({ id }, reply<Pick<GlobalPart, 'shopNew202Amass'>>()),
};

export const giftEventContracts = {
  global_buy_gift: contract({ type: whole(), id }, reply<Pick<GlobalPart, 'gifteventAmassDay'>>()),
  global_pick_gift_event_amass: contract({ taskId: id }),
  global_refreshGiftEvent: contract(
    { isCustom: ignored },
    reply<Pick<GlobalPart, 'GiftEventGem'> & { count: number }>(),
  ),
};

export const adContracts = {
  global_watch_ad: contract({ id, isFinish: flag }, reply<Pick<TasksPart, 'NewplayerCheckIn'>>()),
  global_getAdStageCoin: contract({}, reply<{ isShow: number; AdStageCoin: CoinAdRecord; coin: number }>()),
};

declare module '#main/net/contract' {
  interface Commands
    extends Family<typeof shopContracts>,
      Family<typeof offerContracts>,
      Family<typeof freeItemContracts>,
      Family<typeof giftEventContracts>,
      Family<typeof adContracts> {}
}
