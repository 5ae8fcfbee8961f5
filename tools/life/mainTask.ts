import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import type { MainTaskType } from '#main/net/contracts/tasks';

/** Whether the city's main task is one of these, and not done yet. */
export function isAskedFor(...types: readonly MainTaskType[]): boolean {
  const tasks = TaskMgr.Instance;
  return !tasks.mainTaskIsFinish() && types.includes(tasks.getMainTaskType());
}
