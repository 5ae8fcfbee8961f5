/*
 * Feeds a lucky treasure task to the shared task row and claims its reward through the manager.
 * The state is read from the record each time, so a redraw after a claim picks up the change.
 */
import { EventTaskRow } from '#game/activity/tasks/EventTaskRow';
import { announceActivityChange } from '#game/activity/tasks/TaskMgr';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** A task of the lucky treasure. */
export class LabourDayActivityItemCmpt extends EventTaskRow {
  declare _params: ConfigRow<'LuckyTreasureTask'>;
  /** The event's key. */
  type = '';

  protected get task() {
    return this._params;
  }

  protected get state() {
    return LabourDayActivityMgr.Instance.getData()?.taskList[this.task._id];
  }

  protected get rewards() {
    const { Reward: id, count = 0, rtype = 0 } = this.task;
    return [{ id, count, rtype }];
  }

  onUseItem(): void {
    LabourDayActivityMgr.Instance.pickTaskLuckyTreasure(this.type, this.task._id, () => {
      // Also runs after a refusal. The announcement goes out even if the row is gone; the redraw
      // needs a living row.
      announceActivityChange();
      if (!this.isValid) return;
      this.show();
      this.fun?.call(this.target);
    });
  }
}
