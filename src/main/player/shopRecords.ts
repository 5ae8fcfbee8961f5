/** The parts of the player record that shops, gifts and cards keep. Times are server seconds. */
import type { BoxId, PityCounters } from '#main/player/boxKinds';
import type { Keyed } from '#main/player/records';

export interface PurchaseCount {
  id: string;
  count: number;
}

export interface SaleRecord extends PurchaseCount {
  /** When the row can be bought again: `cdTime`, or else `endTime`. */
  cdTime?: number;
  endTime?: number;
}

export interface DatedSale extends PurchaseCount {
  time: number;
}

export interface GiftEventRecord extends PurchaseCount {
  /** The end of the purchase period. */
  endTime: number;
}

export interface AdRecord {
  id?: string;
  count: number;
  /** The end of the cooldown. */
  endTime?: number;
  cdTime?: number;
}

export interface FirstGiftRecord {
  id: string;
  /** The start of the day of purchase. */
  buyTime: number;
  /** The claimed days, "1" to "3". */
  pickList?: Keyed<boolean>;
}

export interface GiftPackRecord {
  id: string;
  isBuy?: boolean;
  isNewBuy?: boolean;
  isPicked?: boolean;
  endTime?: number;
}

export interface StaminaSupplyRecord {
  recoveryCount: number;
  amassCount: number;
  recoveryTime: number;
}

/** The offer of coins for an ad. */
export interface CoinAdRecord {
  /** No offer is made before this time. */
  cdTime?: number;
  /** The offers made today, by hour. */
  showList?: Keyed<{ count: number }>;
  coin?: number;
  adCoin?: number;
  AdCoin?: number;
}

export type WishScores = Record<`${BoxId}_wish_score`, number>;

declare module '#main/player/records' {
  interface GlobalPart extends PityCounters, WishScores {
    /** Purchases by row of "Shop". */
    exchange: Keyed<SaleRecord>;
    open_shop_box: Keyed<SaleRecord>;
    goldsales: Keyed<DatedSale>;
    giftevent: Keyed<GiftEventRecord>;
    /** By row of "ShopNew"; `time` is the start of the day of purchase. */
    DailyGift: Keyed<DatedSale>;
    TimeLimitedRankPayShop: Keyed<PurchaseCount>;
    DarkMoonShop: Keyed<PurchaseCount>;
    LuckyTreasureShop: Keyed<PurchaseCount>;
    firstRecharge: Keyed<FirstGiftRecord>;
    giftpack: Keyed<GiftPackRecord>;
    WeaponGift: Keyed<GiftPackRecord>;
    shopgiftsales?: unknown[];
    pickPreviewRewards?: Keyed<number>;
    monthcard_specialpick: number;
    monthcard_lifelong_pick: number;
    /** The start of the special card's discount. */
    pass_time?: number;
    mcsd_endTime?: number;
    recharge_gift_total2: number;
    /** The days on which a gift was bought, and the rewards claimed for them. */
    gifteventAmassDay: number;
    gifteventAmassPickList: Keyed<boolean>;
    /** The gem gifts on offer. */
    GiftEventGem: { id: string }[];
    GiftEventGemBuyList: Keyed<PurchaseCount>;
    refreshGiftEventCount: number;
    EpicGemId?: string;
    /** This week's free item claims, the week's end, and the milestones claimed. */
    shopNew202AmassNum: number;
    shopNew202AmassEndTime: number;
    shopNew202Amass: Keyed<boolean>;
  }

  interface ArenaPart {
    Arenashop?: Keyed<SaleRecord>;
  }
}
