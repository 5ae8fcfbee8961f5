/*
 * Picks the tasks of a race's current cycle that its score has reached, pays them out and moves
 * the record on once the whole cycle is claimed. Claims sit in `taskList` and the position in
 * `taskCycle`, both changed in place. `settleTask` doesn't check its task, so it has to come from
 * `dueTasks`.
 */
import type { RaceRecord } from '#main/net/contracts/calendar';
import { reachesTarget } from '#main/net/contracts/races';
import type { World } from '#server/Call';
import { numberOf, type Stack, type TableRow } from '#server/StaticTables';

type Task = TableRow<'TimeLimitedRankTaskReward'>;

const tasksOf = ({ activityId }: RaceRecord, cycle: number, { tables }: World): Task[] =>
  tables
    .rows('TimeLimitedRankTaskReward')
    .filter((row) => numberOf(row.templateId) === activityId && numberOf(row.cycle) === cycle);

const isClaimed = ({ taskList }: RaceRecord, { cycle, _id }: Task) => !!taskList[cycle]?.[_id]?.isPicked;

/** The finished, unclaimed tasks of the current cycle. */
export const dueTasks = (record: RaceRecord, world: World): Task[] =>
  tasksOf(record, record.taskCycle, world).filter(
    (task) => reachesTarget(record.taskScore, task.taskCondition) && !isClaimed(record, task),
  );

/** Marks a due task and returns its rewards. A cycle's last task adds the cycle's, and opens the next one. */
export function settleTask(record: RaceRecord, task: Task, world: World): Stack[] {
  const { tables } = world;
  // Kept from before the increment below, since the bonus belongs to the cycle just finished.
  const cycle = record.taskCycle;
  record.taskList[cycle] ??= {};
  record.taskList[cycle][task._id] = { isPicked: 1 };
  const rewards = tables.stacks(task, 'taskReward');
  if (!tasksOf(record, cycle, world).every((each) => isClaimed(record, each))) return rewards;

  // After the final cycle the number stays, so its claimed tasks keep `dueTasks` empty.
  if (tasksOf(record, cycle + 1, world).length > 0) record.taskCycle++;
  const bonus = tables
    .rows('TimeLimitedRankTaskCycle')
    .find((row) => numberOf(row.templateId) === record.activityId && numberOf(row.taskCycle) === cycle);
  return [...rewards, ...tables.stacks(bonus, 'taskReward')];
}

export function settleAllTasks(record: RaceRecord, world: World): Stack[] {
  const [task] = dueTasks(record, world);
  // Reads the due tasks afresh each time, since settling one may open a cycle that the same score
  // already meets. Each pass marks one task, which ends the recursion.
  return task ? [...settleTask(record, task, world), ...settleAllTasks(record, world)] : [];
}
