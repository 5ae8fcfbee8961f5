/** The limits and cooldowns of the offers that an ad pays for. */
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { SPlayer } from '#main/player/SPlayer';
import { adConfig } from '#main/tables/initConfig';

export const STAMINA_AD = '10';
/** Seconds between two stamina ads for a player without the month card, unless the ad's row has its own pause. */
const STAMINA_PAUSE = 300;

export const viewsOf = (ad: string): number => SPlayer.Inst.hGlobal.adList.getAdCount(Number(ad));

export const viewsLeft = (ad: string): number => (adConfig.GetConfig(ad)?.limit ?? 0) - viewsOf(ad);

/** Returns when the ad's cooldown ends; 0 if it has had none. */
export function adReadyAt(ad: string): number {
  const record = ShopManager.Instance.getAdList(ad);
  return record?.cdTime || record?.endTime || 0;
}

export function startAdCooldown(ad: string): void {
  const shop = ShopManager.Instance;
  const isSlowed = ad === STAMINA_AD && shop.monthcard < GameTime.Now;
  const pause = adConfig.GetConfig(ad)?.cdTime || (isSlowed ? STAMINA_PAUSE : 0);
  if (pause) shop.setAdcDtime(ad, GameTime.Now + pause);
}
