import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { showGains, toastIfOver } from '#game/activity/eventRewards';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { ShopCell } from '#game/shop/ShopCell';
import { lang } from '#main/lang/Language';
import { passesTarget } from '#main/net/contracts/races';
import { MsgNames } from '#main/net/MsgNames';
import { postOnce } from '#main/net/spendGuard';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** A rush task. */
export class limitActivityTaskItemCmpt extends ShopCell {
  declare _params: [
    task: ConfigRow<'TimeLimitedRankTaskReward'>,
    score: number,
    scope: number,
    cycle: number,
  ];
  Desc: Label;
  PB: ProgressBar;
  /** A fixed set of reward cells. */
  Content: Node;
  claimBtn: Node;
  claimed: Node;
  unfinished: Node;
  /** Runs when a claim has completed the cycle. */
  onCycleOpened: ((cycle: number) => void) | null = null;

  /** The race, as its template, its activity type and its list. */
  private get edition(): [templateId: number, type: number, list: number] {
    const [{ templateId }, , scope] = this._params;
    return [templateId, Math.floor(templateId / 1000), scope];
  }

  get isPicked(): boolean {
    const [task, , , cycle] = this._params;
    return TimeLimitActivityMgr.Instance.checkTimeLimitedTaskIsPicked(task._id, cycle, ...this.edition);
  }

  private get isDue(): boolean {
    const [task, score] = this._params;
    return passesTarget(score, task.taskCondition) && !this.isPicked;
  }

  show(): void {
    const [{ taskCondition, taskReward }, score] = this._params;
    const { isPicked, isDue } = this;
    const target = Number(taskCondition.X);
    this.Desc.string = lang.format('bsbxjf', { val: target });
    this.PB.progress = score / target;
    this.PB.node
      .getChildByName('value')!
      .getComponent(Label)!.string = `${Math.min(score, target)}/${target}`;
    this.claimBtn.active = isDue;
    this.claimed.active = isPicked;
    this.unfinished.active = !isDue && !isPicked;
    for (const [i, node] of this.Content.children.entries()) {
      node.active = i < taskReward.length;
      if (!node.active) continue;
      const cell = node.getComponent(ItemCmpt)!;
      cell.getNum = taskReward[i].count;
      cell.selectEvent = isDue;
      cell.initParams([taskReward[i].id, this.onTap, this]);
      cell.start();
      cell.select!.active = isPicked;
      if (isDue) cell.item_dd!.play();
      else {
        cell.item_dd!.stop();
        cell.item_dd!.node.angle = 0;
      }
    }
  }

  onTap(): void {
    if (!this.isDue) return;
    const races = TimeLimitActivityMgr.Instance;
    const [{ _id: taskId }, , , taskCycle] = this._params;
    const { edition } = this;
    const typ = races.getTimeLimitedTaskMsgData(...edition);
    postOnce(
      MsgNames.task_pickGemRankTaskReward,
      { typ, taskCycle, taskId },
      (reply) => {
        showGains(reply);
        races.updateTimeLimitedTaskPickedStatus(taskId, taskCycle, ...edition);
        if (reply.taskCycle !== taskCycle) this.onCycleOpened?.(reply.taskCycle);
        else if (this.isValid) this.show();
      },
      toastIfOver,
    );
  }
}
