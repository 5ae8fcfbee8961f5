/*
 * Switches one screen between the daily and the weekly tasks, with `btnType` as the only record of
 * the page shown. `start` chooses the page, requests the task state with `showIfOpen` as the
 * callback, and hides the tabs of closed periods. `show` then swaps the pages, fills the list and
 * starts the countdown, which reads `btnType` as well.
 */
import type { Node } from '#engine/Node';
import type { Toggle } from '#engine/widgets/Toggle';
import { periods } from '#game/activity/tasks/periods';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { TaskPages, TaskTab, untilRefresh } from '#game/activity/tasks/TaskPages';
import { Badge, INSIDE } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';

/** The screen of the daily and weekly tasks. Its parameter is a `TaskTab`. */
export class ActivityTaskUICmpt extends TaskPages {
  /** The main tab, and its sub-tabs. */
  btn5: Toggle;
  btn5_1: Toggle;
  btn6: Toggle;
  red1: Node;
  red1_1: Node;
  red1_2: Node;
  btnType: number = TaskTab.daily;

  override start(): void {
    // A parameter that is missing, 0 or not a number keeps the daily page.
    this.btnType = Number(this._params) || this.btnType;
    TaskMgr.Instance.getDailyTaskInfo(this.showIfOpen);
    redPoint.addRed(Badge.Tasks, this.red1, false, INSIDE);
    this.updateRed();
    this.btn5.node.active = this.btn5_1.node.active = periods.daily.isOpen();
    this.btn6.node.active = periods.weekly.isOpen();
  }

  show(): void {
    const isWeekly = this.btnType === TaskTab.weekly;
    this.Node5.active = !isWeekly;
    this.Node6.active = isWeekly;
    (isWeekly ? this.btn6 : this.btn5_1).setSilently(true);
    if (isWeekly) this.listArr6();
    else this.listArr5();
    this.startCountdown();
    this.updateRed();
  }

  updateSendDayTime(): void {
    // Each period has its own end, so the text must follow the page shown.
    this.activityTime.string = untilRefresh(
      (this.btnType === TaskTab.weekly ? periods.weekly : periods.daily).end(),
    );
  }

  updateRed(): void {
    redPoint.updateRed(Badge.Tasks, false, INSIDE);
    // The sub-tabs ask their own rules directly, while the main tab's badge is updated through
    // `Badge.Tasks`.
    this.red1_1.active = redPoint.dailyTaskRed();
    this.red1_2.active = redPoint.dailyTask2Red();
  }
}
