import type { RewardStack } from '#game/activity/tasks/showStacks';
import { rowStateOf, TaskRow } from '#game/activity/tasks/TaskRow';
import type { TaskFlags } from '#game/activity/tasks/taskStates';
import { lang } from '#main/lang/Language';
import { ready, type TextKey } from '#main/lang/TextKey';
import { sevenDaysTaskTypeConfig } from '#main/tables/initConfig';

/** The columns that the task tables of all events share. */
export interface EventTask {
  taskType: string | number;
  /** `value` is the target. All fields fill the description's placeholders. */
  taskCondition?: { value?: number; quality?: number | string };
}

/** Returns the description of an event's task. */
export function describeTask({ taskType, taskCondition = {} }: EventTask): string {
  const { quality } = taskCondition;
  const named = typeof quality === 'number' ? { quality: lang.format(`quality${quality}` as TextKey) } : {};
  const text = sevenDaysTaskTypeConfig.GetConfig(taskType)?.taskDesc ?? '';
  return lang.format(ready(text), { ...taskCondition, ...named });
}

/** Base of the events' task rows. A subclass supplies the task, its state and its claim. */
export abstract class EventTaskRow extends TaskRow {
  protected abstract get task(): EventTask;
  protected abstract get state(): (TaskFlags & { count?: number }) | undefined;
  protected abstract get rewards(): readonly RewardStack[];

  show(): void {
    const { task, state } = this;
    this.itemName.string = describeTask(task);
    this.showRewards(this.rewards);
    this.showCount(state?.count ?? 0, task.taskCondition?.value ?? 1);
    this.showState(rowStateOf(state));
  }
}
