/*
 * Runs the daily and the weekly tasks with the same functions, which take an entry of `periods` to
 * learn which tables and record fields to use. Counting moves each task towards its target,
 * claiming a finished task pays its reward and adds activity points, and those points open the
 * reward tiers. All progress is kept in `player.character.tasks`, which these functions change in
 * place.
 */
import type { TaskState } from '#main/net/contracts/tasks';
import type { Keyed } from '#main/player/records';
import type { Call, World } from '#server/Call';
import type { Deed } from '#server/deeds/Deed';
import { taskGoals } from '#server/deeds/goals';
import { grantGift } from '#server/player/grantGift';
import { demandLevel } from '#server/player/guards';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type StaticTables } from '#server/StaticTables';
import { isEventPageOpen } from '#server/shop/gates';
import { advance, claimTask, claimTiers, isDue, newTask, takeTiers } from '#server/tasks/taskLists';

/** Where the daily and the weekly tasks differ: the level setting, the tables, and the fields of the record. */
export const periods = {
  daily: {
    opens: 'DailyTask_open',
    table: 'DailyTask',
    tiers: 'DailyActiveRewards',
    list: 'dailyTask',
    points: 'dailyTaskActivityNum',
    claims: 'dailyTaskActivity',
    worthOf: (tables: StaticTables, id: string) => tables.number('DailyTask', id, 'DailyActivity'),
  },
  weekly: {
    opens: 'WeeklyTask_open',
    table: 'WeeklyTasks',
    tiers: 'WeeklyActiveRewards',
    list: 'weeklyTask',
    points: 'weeklyTaskActivityNum',
    claims: 'weeklyTaskActivity',
    worthOf: (tables: StaticTables, id: string) => tables.number('WeeklyTasks', id, 'WeeklyActivity'),
  },
} as const;

type Period = (typeof periods)[keyof typeof periods];

/**
 * Drops the old list, points and tier claims together, so anything left unclaimed lapses. The
 * recount comes last because it fills the new, empty list, and without a deed it lets goals that
 * look at the player's state start with progress.
 */
export function startPeriod(period: Period, player: PlayerState, world: World): void {
  const { tasks } = player.character;
  tasks[period.list] = {};
  tasks[period.points] = 0;
  tasks[period.claims] = {};
  countTasks(period, player, world);
}

/** Counts a deed, or catches up without one. Returns the tasks. */
export function countTasks(
  period: Period,
  player: PlayerState,
  { tables }: World,
  deed?: Deed,
): Keyed<TaskState> {
  const list = player.character.tasks[period.list];
  for (const { _id, taskType, taskCondition } of tables.rows(period.table)) {
    // A task enters the record the first time its row is counted. Existing entries keep their
    // count and flags.
    list[_id] ??= newTask();
    // The count is capped at the target: with a target of 3, a goal that returns 5 stores 3 and
    // finishes the task. A finished task, or a type without a goal, is left as it is.
    advance(list[_id], taskGoals[taskType], numberOf(taskCondition), player, deed);
  }
  return list;
}

/** The event page lists the tasks from its own level on, which may come first. */
function demandOpen({ opens }: Period, call: Call): void {
  if (!isEventPageOpen(call)) demandLevel(call, call.tables.setting(opens, 0));
}

export function claimRegularTask(period: Period, call: Call, taskId: string): void {
  const { tasks } = call.player.character;
  demandOpen(period, call);
  const row = call.tables.row(period.table, taskId);
  demand(row, ReplyCode.NotPossible, `There is no task ${taskId}`);
  // Refuses an unfinished or already claimed task before any points or items are given.
  claimTask(tasks[period.list][taskId]);
  const points = period.worthOf(call.tables, taskId);
  // With 40 points and a task worth 10, the record now holds 50, which is enough for a tier whose
  // `activityValue` is 50.
  tasks[period.points] += points;
  grant(call, call.tables.stacks(row, 'taskReward'));
  // Weekly claims end here. Only daily ones are reported as deeds, and the points deed is left out
  // when the task is worth nothing.
  if (period !== periods.daily) return;
  call.did('dailyTaskClaimed');
  if (points > 0) call.did('dailyPointsEarned', points);
}

/**
 * The tapped tier has to be reached and unclaimed, but the other open tiers are paid with it. With
 * 60 points and unclaimed tiers at 20, 40 and 80, tapping 40 also takes 20.
 */
export function claimRegularTiers(period: Period, call: Call, tierId: string): void {
  const { tasks } = call.player.character;
  demandOpen(period, call);
  claimTiers(call, call.tables.rows(period.tiers), tierId, {
    points: tasks[period.points],
    claims: tasks[period.claims],
  });
}

/** Claims every daily task that is finished by now, and the tiers that their points reach. */
export function claimDailyTasks(call: Call): void {
  demandOpen(periods.daily, call);
  // The list is fixed before the first claim, so the claims below can't add to it.
  const waiting = Object.entries(call.player.character.tasks.dailyTask).filter(([, task]) => isDue(task));
  for (const [taskId] of waiting) claimRegularTask(periods.daily, call, taskId);
  // Read after the loop, since `points` is a plain number and an earlier copy would miss what the
  // claims have just added. `claims` is the record's own object, so the marks that `takeTiers`
  // sets are kept. No tier is tapped here, hence no refusal when none is reached.
  const { dailyTaskActivityNum: points, dailyTaskActivity: claims } = call.player.character.tasks;
  grantGift(call, takeTiers(call.tables.rows(periods.daily.tiers), { points, claims }, call.clock.now));
}
