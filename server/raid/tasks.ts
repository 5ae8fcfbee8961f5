import type { RaidTasksRecord } from '#main/player/records';
import { RaidTask } from '#main/tables/modes/raidTasks';
import type { Call } from '#server/Call';

/** Returns the player's record with an entry for every task of the table. */
export function raidTasksOf({ player, tables }: Call): Required<RaidTasksRecord> {
  const record = player.character.tasks.TeamRaid as Required<RaidTasksRecord>;
  for (const { _id, type } of tables.rows('TeamRaidTaskList')) {
    record.typeList[type] ??= { isPicked: 0, list: {} };
    record.typeList[type].list[_id] ??= { taskId: Number(_id), count: 0 };
  }
  return record;
}

/** Adds to the tasks of a type: to all of a chain, or only to the one that is about `subject`. */
export function advance(call: Call, type: RaidTask, amount: number, subject?: number): void {
  const { typeList } = raidTasksOf(call);
  for (const row of call.tables.rows('TeamRaidTaskList')) {
    if (row.type !== type || (subject !== undefined && row.val !== subject)) continue;
    const task = typeList[type].list[row._id];
    task.count = type === RaidTask.ClearDifficulty ? Math.max(task.count, amount) : task.count + amount;
  }
}
