/*
 * Works out the state of a card's daily reward, claims it, and leads to the shop page where cards
 * are sold. The state comes from the times kept by `ShopManager`, compared with the start of
 * today.
 */
import { gameEvents } from '#engine/EventBus';
import type { RowState } from '#game/activity/tasks/TaskRow';
import { passesPageGate } from '#game/city/pageGates';
import { ShopSection } from '#game/city/shopSections';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { Morv } from '#main/player/Morv';
import { Card } from '#main/player/progress/monthCards';
import { EUIName } from '#main/ui/UIConst';

/** Returns whether today's reward of a card is claimed, can be claimed, or needs the card first. */
export function cardState(cardId: string): RowState {
  const shop = ShopManager.Instance;
  const today = GameTime.TodayZeroSec;
  // A timed card must end after today's start, so one that ends exactly then has run out. The
  // lifetime card has a flag instead.
  const cards: Record<string, [isValid: boolean, pickedAt: number]> = {
    [Card.value]: [shop.monthcard > today, shop.monthcardpick],
    [Card.privilege]: [shop.monthcard_special > today, shop.monthcard_specialpick],
    [Card.lifetime]: [shop.is_zscard, shop.monthcard_lifelong_pick],
  };
  // An unknown id counts as a card not owned and gives 'buy'.
  const [isValid, pickedAt] = cards[cardId] ?? [false, 0];
  if (!isValid) return 'buy';
  return pickedAt >= today ? 'claimed' : 'claim';
}

export function pickCardReward(cardId: string, done: () => void): void {
  if (cardId === Card.lifetime) ShopManager.Instance.pickLifetimecard(done);
  else ShopManager.Instance.pickMonthcard(cardId, done);
}

export function goBuyCard(): void {
  // Sent before the gate is checked, so also when the shop stays shut.
  gameEvents.emit('closeActivityUI');
  if (!passesPageGate(EUIName.Shop)) return;
  Morv.mainUICtrl.onBtnShopClick(ShopSection.Cards);
  Core.message.dispatchEvent('shop_update_postion7');
}
