import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { showStacks } from '#game/activity/tasks/showStacks';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { CellStyle } from '#game/shop/rewardCell';
import { luckyTreasureTotalConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** A box that a number of draws opens. Its parameter is the id of its row. */
export class LabourDayGuaranteedRewardItem extends UICmpt {
  declare _params: string;
  num: Label;
  itemlist: Node;
  /** The glow of a box that waits, and the mark of a claimed one. */
  effect: Node;
  overbox: Node;
  /** Leads to the next box. */
  progress: ProgressBar;

  /** The event's key. */
  type = '';
  /** The draws of the next box; 0 for the last one. */
  NextNum = 0;

  private get row() {
    return luckyTreasureTotalConfig.GetConfig(this._params)!;
  }

  override start(): void {
    const manager = LabourDayActivityMgr.Instance;
    const { drawNum = 0, pickList } = manager.getData() ?? {};
    const { _id, extractNum, rewards } = this.row;
    this.num.string = String(extractNum);
    this.progress.node.active = this.NextNum !== 0;
    this.progress.progress = this.NextNum ? (drawNum - extractNum) / (this.NextNum - extractNum) : 0;
    this.effect.active = manager.isBoxWaiting(this.row);
    this.overbox.active = !!pickList?.[_id];
    showStacks(this.itemlist, rewards.slice(0, 1), () => ({ style: CellStyle.NoParticles }));
  }

  onTap(): void {
    const manager = LabourDayActivityMgr.Instance;
    if (!manager.isBoxWaiting(this.row)) return;
    manager.sendGetLabourDayBox(this.type, this._params, () => {
      gameEvents.emit('updateRed');
      if (!this.isValid) return;
      this.start();
      this.fun?.call(this.target);
    });
  }
}
