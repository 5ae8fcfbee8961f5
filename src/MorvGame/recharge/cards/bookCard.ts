/*
 * Writes a bought card into the shop state and the player's record, then tells the screens.
 * Booking and announcing are separate so that a purchase already in a freshly fetched record can
 * be announced without being counted twice.
 */
import { gameEvents } from '#engine/EventBus';
import { storage } from '#engine/system';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { Card, cardProducts, extendedEnd } from '#main/player/progress/monthCards';
import { SPlayer } from '#main/player/SPlayer';

/** Mirrors a card's purchase in the shop state and the player's record. */
export function bookCard(id: string): void {
  const shop = ShopManager.Instance;
  const { hGlobal } = SPlayer.Inst;
  const today = GameTime.TodayZeroSec;
  const { end, flag } = cardProducts[id] ?? {};
  if (end) shop[end] = hGlobal[end] = extendedEnd(shop[end], today);
  // A value card with no claim yet is stamped a day before today's midnight, so `MonthCardCell`
  // finds today's reward unclaimed.
  if (end === 'monthcard' && !shop.monthcardpick) shop.monthcardpick = hGlobal.monthcardpick = today - DAY;
  if (flag === 'monthcard_lifelong') shop.is_zscard = true;
  else if (flag) shop[flag] = hGlobal[flag] = true;
  // Listeners redraw from the shop state as soon as they are told, so the announcement has to
  // follow the writes.
  announceCard(id);
}

export function announceCard(id: string): void {
  if (id === Card.discountedPrivilege) storage.setItem(`ZKMCSL_${SPlayer.Inst.id}`, '1');
  if (id === Card.privilege || id === Card.discountedPrivilege) gameEvents.emit('dayTeQuUnlock');
  gameEvents.emit('buyMetchard');
  Core.message.dispatchEvent('ShopBtn');
}
