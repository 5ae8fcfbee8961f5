import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { contract, reply } from '#main/net/contract';
import { id, ignored, whole } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

/** The kinds of paid products. The type selects the table that holds the product's row. */
export const ProductType = {
  Diamonds: 1,
  FirstGift: 2,
  Card: 3,
  BattlePass: 4,
  GiftInShop: 5,
  GiftEvent: 6,
  Fund: 7,
  LimitShopGift: 8,
  NewYearShop: 9,
  DailyGift: 10,
  LanternShop: 11,
  WomenShop: 12,
  WeaponGift: 13,
  CustomActivityShop: 14,
  AprilFoolDayShop: 15,
  LuckyTreasureSign: 16,
  NewPlayerDiscount: 17,
  CarnivalSign: 18,
  SevenDaysSign: 21,
  RankPayShop: 30,
  DarkMoonShop: 31,
  LuckyTreasureShop: 32,
  SkillResearchShop: 33,
  SkillPack: 34,
  PushedPack: 35,
} as const;

export interface Price {
  amountInYuan?: number;
  amountInCents?: number;
}

/** A voucher is worth a yuan, or a cent in the English build. */
export function voucherPrice({ amountInYuan, amountInCents }: Price): number {
  return Number(BuildConfig.BuildType === EnumBuildType.EN ? amountInCents : amountInYuan) || 0;
}

/** Returns the extra diamonds of a pack that was bought before, but not yet today. */
export const dailyDiamondBonus = (gold: number): number => Math.round(gold * 0.2);

/** The codes of "global_check_order" for an order that isn't confirmed. */
export const OrderAnswer = { pending: 1, unknown: 3 } as const;

/** An order that the server has not delivered yet. */
export interface OpenOrder {
  orderId: string;
  type: number;
  productId: string;
  /** "charged": the vouchers are taken, but the client's completion notice has not arrived. */
  state: 'created' | 'charged' | 'paid';
  paidAt?: number;
  /** What it gives in place of its product, since the event or the day that it was paid for is over. */
  lateGoods?: { id: string; count: number; rtype?: number }[];
}

export const orderContracts = {
  /** Returns the product's open order if there is one. Unless its `state` is "created", it waits for its delivery only. */
  global_create_order: contract(
    { type: id, id, customId: ignored },
    reply<{ orderid: string; state: OpenOrder['state'] }>(),
  ),
  global_use_recharge_item: contract({ type: whole(1), id }),
  /**
   * `isRepeat` marks an order that an earlier check delivered. Such a reply carries no rewards. `isLate` marks one that
   * gave its `lateGoods` and changed nothing else.
   */
  global_check_order: contract({ orderId: id }, reply<{ isRepeat: boolean; isLate?: boolean }>()),
};

/** Stands in for the payment notice of a channel. */
export const testPaymentContracts = {
  global_test_payment: contract({ orderId: id }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof orderContracts>, Family<typeof testPaymentContracts> {}
}

declare module '#main/player/records' {
  interface GlobalPart {
    openOrders: Keyed<OpenOrder>;
  }
}
