import { gameEvents } from '#engine/EventBus';
import { bookCard } from '#game/recharge/cards/bookCard';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { SPlayer } from '#main/player/SPlayer';
import { giftEventConfig } from '#main/tables/initConfig';

/** The days that a gift event's purchase counts, by its `activityType`. */
const giftEventDays: Readonly<Record<number, number>> = { 1: 1, 2: 7, 3: 30 };

const boughtPack = (id: string) => ({ id, isBuy: true, isNewBuy: true, isPicked: false });

/**
 * Mirrors on the client what a confirmed order changed in the player's record, by product type. A feature whose
 * manager keeps such state adds its entry in its `feature.ts`.
 */
export const orderBookings: Record<number, ((productId: string) => void) | undefined> = {
  [ProductType.Diamonds]: (id) => ShopManager.Instance.setGoldSale(id, 1),
  [ProductType.FirstGift]: (id) =>
    ShopManager.Instance.setFirstGiftSales({ id, buyTime: GameTime.TodayZeroSec }),
  [ProductType.Card]: bookCard,
  [ProductType.GiftInShop]: (id) => ShopManager.Instance.setGiftpack(boughtPack(id)),
  [ProductType.GiftEvent]: bookGiftEvent,
  [ProductType.DailyGift]: bookDailyGift,
  [ProductType.WeaponGift]: (id) => ShopManager.Instance.setWeaponGiftpack(boughtPack(id)),
  [ProductType.RankPayShop]: (id) => ShopManager.Instance.setTimeLimitedRankPayShop(id, 1),
  [ProductType.DarkMoonShop]: (id) => ShopManager.Instance.setDarkMoonShop(id, 1),
  [ProductType.LuckyTreasureShop]: (id) => ShopManager.Instance.setLuckyTreasureShop(id, 1),
  [ProductType.SkillPack]: bookExchange,
  [ProductType.PushedPack]: bookExchange,
};

function bookGiftEvent(id: string): void {
  const days = giftEventDays[Number(giftEventConfig.GetConfig(id)?.activityType)] ?? 0;
  ShopManager.Instance.setGiftevent(id, 1, GameTime.TodayZeroSec + days * DAY);
}

function bookDailyGift(id: string): void {
  const shop = ShopManager.Instance;
  if (id === 'bm101') shop.dailyGiftCan1 = false;
  else if (id === 'bm102') shop.dailyGiftCan2 = false;
  else shop.setDailyGift(id, 1, GameTime.TodayZeroSec);
  gameEvents.emit('dayTeQuUnlock');
}

function bookExchange(id: string): void {
  const { shopNewExchange } = SPlayer.Inst.hGlobal;
  shopNewExchange[id] = { id, count: (shopNewExchange[id]?.count ?? 0) + 1, time: GameTime.Now };
}
