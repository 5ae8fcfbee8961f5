/*
 * Connects one day of the lucky treasure to the shared sign-in row, with its rewards from the
 * table and its progress from the manager's record.
 */
import { type SignInDay, SignInRow, type SignInState } from '#game/activity/signIn/SignInRow';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { luckyTreasureSignConfig } from '#main/tables/initConfig';

/** One day of the lucky treasure's sign-in. */
export class LabourDayItemCmpt extends SignInRow {
  /** The event's key. */
  type = '';

  protected get row(): SignInDay | undefined {
    return luckyTreasureSignConfig.GetConfig(this._params._id);
  }

  protected get signIn(): SignInState {
    const manager = LabourDayActivityMgr.Instance;
    // Without a record the days are empty and unpaid, and `signDay` is 0.
    const { isPaid = false, signInList: days = {} } = manager.getData()?.sign ?? {};
    return { today: manager.signDay, isPaid, days };
  }

  protected sign(price: number, done: () => void, onRefused: (code: number) => void): void {
    // The sign-in goes by the event's key with "Sign" added, unlike the other requests.
    LabourDayActivityMgr.Instance.task_signIn(`${this.type}Sign`, this._params._id, done, price, onRefused);
  }
}
