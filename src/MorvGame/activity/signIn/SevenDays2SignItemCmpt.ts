/*
 * Lets one row component serve two sign-ins: `type` picks the table, the record and the request,
 * while `SignInRow` draws the day and handles its buttons. Set `type` before `start`, which
 * already reads the row and the state through it.
 */
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { type SignInDay, SignInRow, type SignInState } from '#game/activity/signIn/SignInRow';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { sevenDaysSignConfig } from '#main/tables/initConfig';

export const SignInKind = { carnival: 0, weekly: 1 } as const;

/** One day of the weekly sign-in or of the carnival's. */
export class SevenDays2SignItemCmpt extends SignInRow {
  /** A `SignInKind`. */
  type: number = SignInKind.carnival;

  protected get row(): SignInDay | undefined {
    const table =
      this.type === SignInKind.weekly ? sevenDaysSignConfig : SpecialActivityMgr.Instance.carnivalSignConfig;
    return table.GetConfig(this._params._id);
  }

  protected get signIn(): SignInState {
    if (this.type === SignInKind.weekly) {
      const { isPaid, SevenDaysSignList } = TaskMgr.Instance.SevenDaysSign;
      return { today: TaskMgr.Instance.getSevenSignDay(), isPaid, days: SevenDaysSignList };
    }
    const { SevenCarnival, SevenCarnivalType } = SpecialActivityMgr.Instance;
    const record = SevenCarnivalType && SevenCarnival?.[SevenCarnivalType];
    // With `today` at 0 every day from 1 on lies in the future, so no button shows.
    if (!record) return { today: 0, isPaid: false, days: {} };
    // Counts from 1 in spans of `DAY` since the start, not by calendar date: 2.5 days after it,
    // the floor gives 2 and `today` is 3.
    return {
      today: 1 + Math.floor((GameTime.Now - record.start) / DAY),
      isPaid: record.isPaid,
      days: record.carnivalSignList,
    };
  }

  /**
   * Without a carnival type nothing is sent, and neither callback runs.
   */
  protected sign(price: number, done: () => void, onRefused: (code: number) => void): void {
    const { _id: day } = this._params;
    const carnival = SpecialActivityMgr.Instance;
    if (this.type === SignInKind.weekly) TaskMgr.Instance.sendSevenDaysSign(day, price, done, onRefused);
    else if (carnival.SevenCarnivalType)
      carnival.sendCarnivalSign(carnival.SevenCarnivalType, day, price, done, onRefused);
  }
}
