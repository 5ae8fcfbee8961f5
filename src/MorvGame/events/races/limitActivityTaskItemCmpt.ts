/*
 * Shows one task of a race and claims its reward. The row's parameters give the task, the score
 * and the cycle, while the manager knows whether the reward has been picked. From these the row
 * derives whether it is due, which sets its state, the style of its rewards and whether a tap does
 * anything. After a claim the manager is updated first, then either the row or the whole list is
 * drawn again.
 */
import { toastIfOver } from '#game/activity/replies';
import { showStacks } from '#game/activity/tasks/showStacks';
import { rowStateOf, TaskRow } from '#game/activity/tasks/TaskRow';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { showGains } from '#game/city/rewards/showGains';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { CellStyle, type RewardCell } from '#game/shop/rewardCell';
import { lang } from '#main/lang/Language';
import { reachesTarget } from '#main/net/contracts/races';
import { MsgNames } from '#main/net/MsgNames';
import { postOnce } from '#main/net/spendGuard';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** A rush task. While it is due, its rewards wiggle and a tap on one claims it too. */
export class limitActivityTaskItemCmpt extends TaskRow {
  declare _params: [
    task: ConfigRow<'TimeLimitedRankTaskReward'>,
    score: number,
    scope: number,
    cycle: number,
  ];
  /** Runs when a claim has completed the cycle. */
  onCycleOpened: ((cycle: number) => void) | null = null;

  /** The race, as its template, its activity type and its list. */
  private get edition(): [templateId: number, type: number, list: number] {
    const [{ templateId }, , scope] = this._params;
    // The activity type is the number of whole thousands in the template's id: 3002 gives 3.
    return [templateId, Math.floor(templateId / 1000), scope];
  }

  get Desc() {
    return this.itemName;
  }

  get Content() {
    return this.itemlist;
  }

  get isPicked(): boolean {
    const [task, , , cycle] = this._params;
    return TimeLimitActivityMgr.Instance.checkTimeLimitedTaskIsPicked(task._id, cycle, ...this.edition);
  }

  /**
   * Due means that the score reaches the target and the reward hasn't been picked, so a claimed
   * task is no longer due.
   */
  private get isDue(): boolean {
    const [task, score] = this._params;
    return reachesTarget(score, task.taskCondition) && !this.isPicked;
  }

  show(): void {
    const [{ taskCondition, taskReward }, score] = this._params;
    const { isPicked, isDue } = this;
    const target = Number(taskCondition.X);
    this.Desc.string = lang.format('bsbxjf', { val: target });
    // The score is capped at the target: 150 points towards 100 show as 100 of 100.
    this.showCount(Math.min(score, target), target);
    // isFinish receives isDue, so a claimed row passes false there and is told apart by isPicked.
    this.showState(rowStateOf({ isFinish: isDue, isPicked }));
    const onCreated = (cell: RewardCell) => {
      // Only cells of this class have the selection mark and the animation used below.
      if (!(cell instanceof ItemCmpt)) return;
      cell.select!.active = isPicked;
      if (isDue) cell.item_dd!.play();
    };
    const style = isDue ? CellStyle.Selectable : CellStyle.Plain;
    showStacks(this.Content, taskReward, () => ({ style, onSelect: () => this.onTap(), onCreated }));
  }

  onUseItem(): void {
    this.onTap();
  }

  onTap(): void {
    if (!this.isDue) return;
    const races = TimeLimitActivityMgr.Instance;
    const [{ _id: taskId }, , , taskCycle] = this._params;
    // Taken before the request, so the reply updates the task that was claimed even if the row has
    // been given other parameters by then.
    const { edition } = this;
    const typ = races.getTimeLimitedTaskMsgData(...edition);
    postOnce(
      MsgNames.task_pickGemRankTaskReward,
      { typ, taskCycle, taskId },
      (reply) => {
        showGains(reply);
        // Has to come before the redraw, because isPicked asks the manager.
        races.updateTimeLimitedTaskPickedStatus(taskId, taskCycle, ...edition);
        // If a claim in cycle 1 is answered with 2, the owner gets 2 and refills the list. If the
        // answer is still 1, this row alone is redrawn, provided it still exists.
        if (reply.taskCycle !== taskCycle) this.onCycleOpened?.(reply.taskCycle);
        else if (this.isValid) this.show();
      },
      toastIfOver,
    );
  }

  // Nothing calls the members below

  get PB() {
    return this.ProgressBar;
  }
}
