/*
 * Collects the raid tasks from four chains, the bosses and the raid modifiers, then numbers them.
 * A task's `type` is an `_id` in TeamRaidTaskType, which holds its text.
 */
import { bossKinds } from '#bundles/excel/modes/affixes';
import { raidUnlocks } from '#bundles/excel/modes/raid';
import { type ColumnsOf, table } from '#bundles/excel/table';
import raidRules from '#bundles/excel/tables/raid/TeamRaidBuff';

/** Progress carries over between the tasks of a chain. Each boss and each modifier is a separate task. */
const chain = (sort: number, type: number, values: readonly number[], points: number) =>
  values.map((val, i) => ({ sort, type, val, points: points + 5 * i }));

/**
 * Chains take sorts 1 to 4, bosses start at 5 and modifiers follow the last boss, so no sort is
 * shared between groups. For types 105 and 106, `val` is an id and not an amount.
 */
const tasks = [
  ...chain(
    1,
    101,
    raidUnlocks.map((_, i) => i + 1),
    10,
  ),
  ...chain(2, 102, [1, 3, 6, 10, 15, 25, 40, 60, 100], 10),
  ...chain(3, 103, [2, 5, 10, 20, 40, 70, 100], 10),
  ...chain(4, 104, [200, 600, 1500, 3000, 6000, 12000, 25000], 10),
  ...bossKinds.map(({ id }, i) => ({ sort: 5 + i, type: 105, val: id, points: 30 })),
  ...raidRules.rows.map(({ _id }, i) => ({
    sort: 5 + bossKinds.length + i,
    type: 106,
    val: Number(_id),
    points: 15,
  })),
];

/**
 * Ids follow position, so inserting a task renumbers those after it.
 */
const teamRaidTaskListTable = table(
  'TeamRaidTaskList',
  tasks.map((task, i) => ({ _id: i + 1, ...task })),
);

export default teamRaidTaskListTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TeamRaidTaskList: ColumnsOf<typeof teamRaidTaskListTable>;
  }
}
