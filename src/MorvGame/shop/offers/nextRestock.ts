import { GameTime } from '#main/core/time/GameTime';
import { restockDay } from '#main/net/contracts/shop';

/** Returns when the gifts of an `activityType` are restocked. The gift pages count down to it. */
export const nextRestock = (activityType: number): number =>
  restockDay(activityType, {
    today: GameTime.TodayZeroSec,
    nextWeek: GameTime.getNextMondayTimestamp(),
    nextMonth: GameTime.getNextMonthTimestamp(),
  });
