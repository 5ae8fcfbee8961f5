import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { RAID_AD } from '#main/net/contracts/raid';
import { adConfig } from '#main/tables/initConfig';

const DEFAULT_LIMIT = 2;

/** The watches left today, and when the wait after the last one ends. */
export function extraRewardState(): { adPickTimes: number; adPickEnd: number } {
  const { count = 0, endTime = 0 } = ShopManager.Instance.getAdList(RAID_AD) ?? {};
  const limit = adConfig.GetConfig(RAID_AD)?.limit ?? DEFAULT_LIMIT;
  return { adPickTimes: limit - count, adPickEnd: count > 0 ? endTime : 0 };
}

/** Returns the seconds until the extra reward can be taken again, or 0 if it can be now. */
export function extraRewardWait(): number {
  const { adPickTimes, adPickEnd } = extraRewardState();
  const untilMidnight = GameTime.TodayZeroSec + DAY - GameTime.Now;
  return adPickTimes > 0 ? Math.max(0, Math.min(untilMidnight, adPickEnd - GameTime.Now)) : untilMidnight;
}
