/*
 * Applies a confirmed order to the client's state through a table keyed by product type. Simple
 * entries write straight to ShopManager, while others also refresh a badge, an activity or a
 * listening screen. Product types without an entry yield undefined, so a caller must allow for
 * that.
 */
import { gameEvents } from '#engine/EventBus';
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { bookCard } from '#game/recharge/cards/bookCard';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { ProductType } from '#main/net/contracts/orders';
import { SPlayer } from '#main/player/SPlayer';

/**
 * The pack is booked as bought but not yet picked. The level gift page reads `isPicked` for its
 * sold-out state, so this record alone doesn't mark the gift as sold out there.
 */
const boughtPack = (id: string) => ({ id, isBuy: true, isNewBuy: true, isPicked: false });

/**
 * Mirrors on the client what a confirmed order changed in the player's record, by product type. A feature whose
 * manager keeps such state adds its entry in its `feature.ts`.
 */
export const orderBookings: Record<number, ((productId: string) => void) | undefined> = {
  [ProductType.Diamonds]: (id) => ShopManager.Instance.setGoldSale(id, 1),
  [ProductType.FirstGift]: bookFirstGift,
  [ProductType.Card]: bookCard,
  [ProductType.GiftInShop]: (id) => ShopManager.Instance.setGiftpack(boughtPack(id)),
  [ProductType.GiftEvent]: (id) => ShopManager.Instance.countGift(id),
  [ProductType.DailyGift]: bookDailyGift,
  [ProductType.WeaponGift]: (id) => ShopManager.Instance.setWeaponGiftpack(boughtPack(id)),
  [ProductType.RankPayShop]: (id) => {
    ShopManager.Instance.setTimeLimitedRankPayShop(id, 1);
    ActivityMgr.Instance.updateShowNewExchange(id);
  },
  [ProductType.DarkMoonShop]: (id) => {
    ShopManager.Instance.setDarkMoonShop(id, 1);
    ActivityMgr.Instance.updateShowNewExchange(id);
  },
  [ProductType.LuckyTreasureShop]: (id) => {
    ShopManager.Instance.setLuckyTreasureShop(id, 1);
    ActivityMgr.Instance.updateShowNewExchange(id);
  },
  [ProductType.SkillPack]: bookExchange,
  [ProductType.PushedPack]: bookExchange,
};

function bookFirstGift(id: string): void {
  // The purchase is stamped with the start of today, not the exact moment.
  ShopManager.Instance.setFirstGiftSales({ id, buyTime: GameTime.TodayZeroSec });
  redPoint.updateRed(Badge.FirstRecharge);
}

function bookDailyGift(id: string): void {
  ShopManager.Instance.setDailyGift(id, 1, GameTime.TodayZeroSec);
  // The event follows the booking, so listeners that read the record find the purchase in it.
  gameEvents.emit('dayTeQuUnlock');
}

function bookExchange(id: string): void {
  // Counts up from the existing row, or from 0 if there is none: the first purchase gives 1, the
  // next one 2. The whole row is replaced, and its time becomes that of the latest purchase.
  const { shopNewExchange } = SPlayer.Inst.hGlobal;
  shopNewExchange[id] = { id, count: (shopNewExchange[id]?.count ?? 0) + 1, time: GameTime.Now };
}
