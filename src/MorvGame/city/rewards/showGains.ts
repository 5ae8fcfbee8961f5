import { flyGains } from '#game/city/rewards/flyGains';
import { type AwardOptions, openAwardDialog } from '#game/city/rewards/openAwardDialog';
import { HeroMgr } from '#game/hero/heroes/HeroMgr';
import type { ItemGain } from '#main/player/items/HItems';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import type { RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/**
 * Shows what a reply brought. Call it in the reply's callback. With gains taken earlier it can follow an
 * animation, whatever replies came since.
 */
export function showGains(reply: RewardFields, gains = takeGains(reply), options?: AwardOptions): void {
  SPlayer.Inst.hItems.cacheRewards = gains;
  openAwardDialog({ ...reply, items: gains }, options);
}

/** Like `showGains` for small rewards, which fly to where they are kept. Only gear and the like get the dialog. */
export function showSmallGains(reply: RewardFields, gains = takeGains(reply)): void {
  const { equipmentList, gemList, heroList } = reply;
  if (!gains.length || [equipmentList, gemList, heroList].some((list) => Object.keys(list ?? {}).length)) {
    showGains(reply, gains);
    return;
  }
  SPlayer.Inst.hItems.cacheRewards = [];
  flyGains(gains);
}

/** Emits ITEM_MODIFIED, adds the reply's heroes and returns its item gains. Call it in the reply's callback. */
export function takeGains({ items, heroList = {} }: RewardFields): ItemGain[] {
  for (const hero of Object.values(heroList)) if ('uid' in hero) HeroMgr.Instance.addHero(hero);
  const gains = ItemManager.Instance.UpdateItems(items);
  // Without `items`, the record still holds the gains of an earlier reply.
  return items ? (gains ?? []) : [];
}

/** Like `takeGains`, for a draw. Diamonds count as drawn, since their net change may include the price. */
export function takeDrawnGains(reply: RewardFields, drawn: readonly ItemGain[]): ItemGain[] {
  const diamonds = drawn.reduce((sum, { id, count }) => (id === Item.diamonds ? sum + count : sum), 0);
  const others = takeGains(reply).filter(({ id }) => id !== Item.diamonds);
  return diamonds ? [...others, { id: Item.diamonds, count: diamonds }] : others;
}

/** Adds a price paid in diamonds back to the last reply's gains, which are net of it. */
export function addBackDiamonds(price: number): void {
  for (const gain of SPlayer.Inst.hItems.cacheRewards) if (gain.id === Item.diamonds) gain.count += price;
}
