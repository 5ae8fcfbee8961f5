/** What the stamina pop-ups share. */
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR } from '#main/core/time/seconds';
import { shopConfig, systemConfigs } from '#main/tables/initConfig';

const STAMINA_GOODS = '4';

/** Returns the row of "Shop" that sells stamina for diamonds. */
export function diamondOffer() {
  const [{ _id, price, times, count, rewards }] = shopConfig.GetTypeArrConfig(STAMINA_GOODS);
  return { id: _id, price, times, stamina: count ?? rewards[0].count };
}

export const countColor = (count: number): string => (count >= 1 ? '#14FF00' : '#FF0000');

/** After today's last supply comes tomorrow's first. */
export function nextSupplyTime(): number {
  const today = systemConfigs.Scheduled_Email.map((hour) => GameTime.TodayZeroSec + hour * HOUR);
  return Math.min(...today.map((time) => (time > GameTime.Now ? time : time + DAY)));
}
