import type { Node } from '#engine/Node';
import type { Toggle } from '#engine/widgets/Toggle';
import { periods } from '#game/activity/tasks/periods';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { TaskPages, TaskTab, untilRefresh } from '#game/activity/tasks/TaskPages';
import { redPoint } from '#game/redpoint/RedPointMgr';

/** The screen of the daily and weekly tasks. Its parameter is a `TaskTab`. */
export class ActivityTaskUICmpt extends TaskPages {
  btn5_1: Toggle;
  btn6: Toggle;
  red1_1: Node;
  red1_2: Node;
  btnType: number = TaskTab.daily;

  override start(): void {
    const onlyWeeklyWaits = !redPoint.dailyTaskRed() && redPoint.dailyTask2Red();
    this.btnType = Number(this._params) || (onlyWeeklyWaits ? TaskTab.weekly : TaskTab.daily);
    TaskMgr.Instance.getDailyTaskInfo(this.showIfOpen);
    this.updateRed();
    this.btn5_1.node.active = periods.daily.isOpen();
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
    this.activityTime.string = untilRefresh(
      (this.btnType === TaskTab.weekly ? periods.weekly : periods.daily).end(),
    );
  }

  updateRed(): void {
    this.red1_1.active = redPoint.dailyTaskRed();
    this.red1_2.active = redPoint.dailyTask2Red();
  }
}
