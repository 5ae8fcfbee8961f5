import { showRewards } from '#game/castle/showRewards';
import { HeroMgr } from '#game/hero/heroes/HeroMgr';
import { EMItemID } from '#main/player/items/EMItemID';
import type { RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/** Takes in the heroes of a claim's reply and shows its rewards. Call it in the reply's callback. */
export function handOver(reply: RewardFields): void {
  for (const hero of Object.values(reply.heroList ?? {})) if ('uid' in hero) HeroMgr.Instance.addHero(hero);
  showRewards(reply);
}

/** Adds a price paid in diamonds back to the last reply's gains, which are net of it. */
export function addBackDiamonds(price: number): void {
  for (const gain of SPlayer.Inst.hItems.cacheRewards) if (gain.id === EMItemID.MDiamond) gain.count += price;
}
