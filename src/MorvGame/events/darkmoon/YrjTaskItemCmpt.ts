/*
 * Draws one row of the event's task list and claims its reward through `YrjActivityMgr`, which
 * holds the progress; the row itself keeps only the table row in `_params`.
 */
import { EventTaskRow } from '#game/activity/tasks/EventTaskRow';
import { announceActivityChange } from '#game/activity/tasks/TaskMgr';
import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

type Task = ConfigRow<'DarkmoonTask'>;

/** A chain of the Faire's tasks. After a claim it shows the chain's next task. */
export class YrjTaskItemCmpt extends EventTaskRow {
  declare _params: Task;

  protected get task(): Task {
    return this._params;
  }

  protected get state() {
    return YrjActivityMgr.Instance.getData()?.taskList[this.task._id];
  }

  protected get rewards() {
    const { Reward: id, count } = this.task;
    return count > 0 ? [{ id, count }] : [];
  }

  override initParams(params: Task | Task[]): void {
    this._params = Array.isArray(params) ? params[0] : params;
  }

  onUseItem(): void {
    const manager = YrjActivityMgr.Instance;
    const { _id } = this.task;
    manager.sendGetDarkTask(manager.getData()?.typ ?? '', _id, () => {
      announceActivityChange();
      // The reply can arrive after the row was destroyed or given another task, so the id from the
      // tap is compared before moving on. The announcement stands before this check and goes out
      // either way.
      if (!this.isValid || this.task._id !== _id) return;
      this._params = manager.getNextTask(_id);
      this.show();
    });
  }
}
