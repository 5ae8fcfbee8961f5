import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { ActivityItemCmpt, RowMode, type RowRecord } from '#game/activity/tasks/ActivityItemCmpt';
import { type Period, periods } from '#game/activity/tasks/periods';
import { showRewardTrack } from '#game/activity/tasks/rewardTrack';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { inClaimOrder } from '#game/activity/tasks/taskStates';
import { fillCells } from '#game/shop/RowCell';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { joinWords } from '#main/lang/joinWords';
import { textByIndex } from '#main/lang/textByKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

export const TaskTab = { daily: 5, weekly: 6 } as const;

/** Where the last box of each track stands in its holder. */
export const LAST_BOX_X = { daily: 320, weekly: 400 } as const;

const ABYSS_TASK = 6;

/** Returns the time until a list is refreshed, as its banner shows it. */
export const untilRefresh = (end: number): string =>
  joinWords(GameTime.GetResidueTime2(end - GameTime.Now, true), textByIndex(Caption.untilRefresh));

/** Base of the two tabbed screens that have the pages of the daily and the weekly tasks. */
export abstract class TaskPages extends UICmpt {
  declare _params: number | string | null | undefined;
  Node5: Node;
  Node6: Node;
  list5: Node;
  list6: Node;
  /** Of the daily and of the weekly track: its boxes, the holder of its last box, and its points. */
  arList1: Node;
  arList2: Node;
  activityReward1: Node;
  activityReward2: Node;
  activityNum1: Label;
  activityNum2: Label;
  activityTime: Label;
  rowPrefab: Prefab;
  boxPrefab: Prefab;

  abstract btnType: number;
  abstract show(): void;
  abstract updateRed(): void;
  /** Writes the current tab's countdown. */
  abstract updateSendDayTime(): void;

  override onEnable(): void {
    this.listen(gameEvents, 'newDay', this.show);
    this.listen(gameEvents, 'updateRed', this.updateRed);
    this.listen(gameEvents, 'closeActivityUI', this.doClose);
  }

  onTap(_event: unknown, tab: string): void {
    if (Number(tab) === this.btnType) return;
    this.btnType = Number(tab);
    this.show();
    // Every claimed daily task counts for a weekly one.
    if (this.btnType === TaskTab.weekly) TaskMgr.Instance.getWeeklyTaskInfo(this.showIfOpen);
  }

  listArr5(): void {
    this.listTasks(periods.daily, this.list5, this.listArr5);
    this.showActiveReward1();
  }

  listArr6(): void {
    this.listTasks(periods.weekly, this.list6, this.listArr6);
    this.showActiveReward2();
  }

  showActiveReward1(): void {
    this.activityNum1.string = String(periods.daily.points());
    this.showTrack(periods.daily, this.arList1, this.activityReward1, LAST_BOX_X.daily);
  }

  showActiveReward2(): void {
    this.activityNum2.string = String(periods.weekly.points());
    this.showTrack(periods.weekly, this.arList2, this.activityReward2, LAST_BOX_X.weekly);
  }

  /** For the replies that the screen waits for, which may come after it has closed. */
  protected readonly showIfOpen = (): void => {
    if (this.isValid) this.show();
  };

  protected startCountdown(): void {
    this.updateSendDayTime();
    this.schedule(this.updateSendDayTime, 1);
  }

  protected listRows(
    list: Node,
    records: readonly RowRecord[],
    mode: Pick<Partial<ActivityItemCmpt>, 'type' | 'taskType'>,
    onClaimed?: () => void,
  ): void {
    const params = records.map((record) => [record, onClaimed, this]);
    fillCells(list, params, [this.rowPrefab, ActivityItemCmpt], (row) => Object.assign(row, mode));
  }

  private listTasks(period: Period, list: Node, onClaimed: () => void): void {
    const hasAbyss = hasPassed(systemConfigs.Abyss_Open_Levels);
    const tasks = period.tasks().filter(({ taskType }) => hasAbyss || taskType !== ABYSS_TASK);
    const sorted = inClaimOrder(tasks, ({ _id }) => period.stateOf(_id));
    this.listRows(list, sorted, { type: RowMode.task, taskType: period.kind }, onClaimed);
  }

  private showTrack(period: Period, list: Node, holder: Node, lastX: number): void {
    showRewardTrack(period, {
      prefab: this.boxPrefab,
      list,
      holder,
      placeLast: (box) => box.setPosition(lastX, 0),
      lastStretch: (points, _from, to) => points / to,
    });
  }
}
