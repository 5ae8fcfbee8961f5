import { flyGains } from '#game/city/rewards/flyGains';
import { HeroMgr } from '#game/hero/heroes/HeroMgr';
import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { EVENT_OVER } from '#main/net/contracts/calendar';
import { LOCKED } from '#main/net/http/replyCodes';
import { NetworkClient } from '#main/net/NetworkClient';
import type { ItemGain } from '#main/player/items/HItems';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import type { RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export type Done = (() => void) | undefined;

/** Posts a read, and passes its reply on if it succeeds. */
export function fetchThen<C extends CommandName>(
  cmd: C,
  data: DataOf<C>,
  use: (reply: ReplyOf<C>) => void,
): void {
  NetworkClient.DoGamePostAsync(cmd, data, (reply) => {
    if (reply.r === 0) use(reply);
  });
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

/** Opens the reward pop-up. With gains taken earlier it can follow an animation, whatever replies came since. */
export function showGains(reply: RewardFields, gains = takeGains(reply), onClose?: () => void): void {
  SPlayer.Inst.hItems.cacheRewards = gains;
  UIMgrCmpt.Instance.OpenPrefabByType(
    UIe.Prefab.rewardPop,
    { ...reply, items: gains },
    LayerType.PopUp,
    onClose,
  );
}

/** Like `showGains` for small rewards, which fly to where they are kept. Only gear and the like get the pop-up. */
export function showSmallGains(reply: RewardFields, gains = takeGains(reply)): void {
  const { equipmentList, gemList, heroList } = reply;
  if (!gains.length || [equipmentList, gemList, heroList].some((list) => Object.keys(list ?? {}).length)) {
    showGains(reply, gains);
    return;
  }
  SPlayer.Inst.hItems.cacheRewards = [];
  flyGains(gains);
}

export function toastIfOver(code: number): void {
  if (code === EVENT_OVER) TipsMgr.show('Eventover');
}

/** For an order that is refused although its button was still there. */
export function toastIfSaleIsOver(code?: number): void {
  if (code === EVENT_OVER || code === LOCKED) TipsMgr.show('Eventover');
}

/** Returns the failure handler of a request whose caller waits for any answer. */
export const failing = (done: Done) => (code: number) => {
  toastIfOver(code);
  done?.();
};
