import { gameEvents } from '#engine/EventBus';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { describeTask } from '#game/activity/tasks/EventTaskRow';
import type { SevenDaysTaskRow } from '#game/activity/tasks/NewcomerTasks';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { rowStateOf, TaskRow } from '#game/activity/tasks/TaskRow';
import { Core } from '#main/core/Core';
import { Item } from '#main/player/items/Item';

/** A task of the seven-day challenge. */
export class SevenDaysTaskItem extends TaskRow {
  declare _params: SevenDaysTaskRow;
  declare itemName1: RichText;
  activeNum: Label;

  show(): void {
    const { _id, taskCondition, DOReward, activityReward } = this._params;
    const count = TaskMgr.Instance.getSevenTaskWcCount(_id);
    this.itemName1.string = `<outline color=#000000 width=2>${describeTask(this._params)}</outline>`;
    this.activeNum.string = String(activityReward);
    this.showCount(count, taskCondition.value);
    this.showRewards([{ id: Item.diamonds, count: DOReward }]);
    this.showState(rowStateOf(TaskMgr.Instance.taskList[_id], 'go'));
  }

  onUseItem(): void {
    const { _id } = this._params;
    if (TaskMgr.Instance.getSevenTaskIsWc(_id)) TaskMgr.Instance.task_pick_seven_day_task(_id, onClaimed);
    else this.goTo();
  }

  goTo(): void {
    // The player comes back to see the progress, so the next fetch must not be throttled.
    TaskMgr.Instance.sevenDayCD = 0;
    Core.message.dispatchEvent('goToTaskMainCity', this._params.taskType);
    Core.message.dispatchEvent('close_activity_layer');
  }
}

/** The screen answers these by drawing its track and its rows anew. */
function onClaimed(): void {
  gameEvents.emit('updateRed');
  gameEvents.emit('refleshSevenDaysList');
}
