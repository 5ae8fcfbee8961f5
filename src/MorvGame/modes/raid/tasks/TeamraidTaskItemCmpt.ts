/*
 * Fills one row with the current task of a group and claims it on a tap. The row keeps only the
 * group number and asks taskOfGroup for the task each time, since a chain moves on to another task
 * after a claim. A successful claim tells the owner through its callback, then runs start again to
 * redraw the row.
 */
import type { Button } from '#engine/widgets/Button';
import { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { type ShownTask, taskOfGroup } from '#game/modes/raid/tasks/taskRules';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { monsterlistconfig, teamRaidBuffConfigs, teamRaidTaskTypeConfigs } from '#main/tables/initConfig';
import { RaidTask } from '#main/tables/modes/raidTasks';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** The task of one group. The callback runs after a claim. */
export class TeamraidTaskItemCmpt extends UICmpt {
  declare _params: number;
  label: RichText;
  /** The points that it pays. */
  itemNum: Label;
  btn: Button;

  override start(): void {
    const task = taskOfGroup(this._params);
    if (!task) {
      // A group with no task left to show takes its row out of the list.
      this.node.destroy();
      return;
    }
    const { canClaim, isClaimed } = task;
    this.label.string = `<outline color=black width=2>${describe(task)}</>`;
    this.itemNum.string = String(task.row.points);
    this.btn.interactable = canClaim;
    const caption = isClaimed ? 'raid_claimed' : canClaim ? 'Claim' : 'Unfinished';
    this.btn.node.getComponentInChildren(Label)!.string = lang.format(caption);
    const face = this.btn.getComponent(Sprite)!;
    face.grayscale = !canClaim;
    face.color = canClaim ? '#ffffff' : '#d8d8d8';
  }

  onTap(): void {
    const task = taskOfGroup(this._params);
    if (task) TeamRaidMgr.Instance.teamRaidPickTask(Number(task.row._id), () => this.onClaimed());
    else TipsMgr.show('Unfinished');
  }

  private onClaimed(): void {
    TipsMgr.show('drawsuccess');
    // The tip appears even if the row is gone by now, but the redraw needs its nodes.
    if (!this.isValid) return;
    // Called before start, which may destroy this row.
    this.fun?.call(this.target);
    this.start();
  }
}

const green = (text = '') => `<color=green>${text}</>`;

function describe({ row: { type, val }, count, target }: ShownTask): string {
  const isDone = count >= target;
  const text = lang.format(ready(teamRaidTaskTypeConfigs.GetConfig(type)?.desc ?? ''), {
    val,
    bossname: green(monsterlistconfig.GetConfig(`${val}_1`)?.name),
    buffname: green(teamRaidBuffConfigs.GetConfig(val)?.name),
  });
  // This type counts as one step, however large its numbers are: a count of 3 against a target of
  // 5 reads 0/1, and 5 against 5 reads 1/1.
  const [shown, goal] = type === RaidTask.ClearDifficulty ? [Number(isDone), 1] : [count, target];
  return `${text}\n(<color=${isDone ? 'green' : 'red'}>${shown}</>/${goal})`;
}
