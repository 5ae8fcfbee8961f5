import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';

/** Words the seconds that an event has left, or says that it is over. */
export function timeLeftText(
  seconds: number,
  format = (left: number) => GameTime.GetResidueTime1(left, true),
): string {
  return seconds > 0 ? format(seconds) : lang.format('EventoverZhanShi');
}
