/*
 * Serves the daily and the weekly task lists, which share their logic: each handler passes one of
 * the two `periods` to the same functions. A list is counted when it is asked for and again on
 * deeds, and it starts over with the new day or the new week.
 */
import { regularTaskContracts } from '#main/net/contracts/tasks';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import {
  claimRegularTask,
  claimRegularTiers,
  countTasks,
  periods,
  startPeriod,
} from '#server/tasks/regularTasks';

const { daily, weekly } = periods;

const commands = implement(regularTaskContracts, {
  task_daily_task_list: (_, call) => {
    // Both values are read before `countTasks` runs, so a number that it replaced would go out in
    // its old state.
    const { dailyTaskActivity, dailyTaskActivityNum } = call.player.character.tasks;
    return { dailyTask: countTasks(daily, call.player, call), dailyTaskActivity, dailyTaskActivityNum };
  },

  task_weekly_task_list: (_, call) => {
    const { weeklyTaskActivity, weeklyTaskActivityNum } = call.player.character.tasks;
    return {
      WeeklyTasks: countTasks(weekly, call.player, call),
      WeeklyTasksActivity: weeklyTaskActivity,
      WeeklyTasksActivityNum: weeklyTaskActivityNum,
    };
  },

  task_pick_daily_task: ({ taskId }, call) => claimRegularTask(daily, call, taskId),
  task_pick_weekly_task: ({ taskId }, call) => claimRegularTask(weekly, call, taskId),
  task_pick_daily_task_activity: ({ activityId }, call) => claimRegularTiers(daily, call, activityId),
  task_pick_weekly_task_activity: ({ activityId }, call) => claimRegularTiers(weekly, call, activityId),
});

export default family({
  commands,
  blank: {
    character: {
      tasks: {
        dailyTask: {},
        dailyTaskTime: 0,
        dailyTaskActivityNum: 0,
        dailyTaskActivity: {},
        weeklyTask: {},
        weeklyTaskActivityNum: 0,
        weeklyTaskActivity: {},
      },
    },
  },
  newDay(player, world) {
    // Only the daily list keeps such a time; the weekly one has no counterpart.
    player.character.tasks.dailyTaskTime = world.clock.today;
    startPeriod(daily, player, world);
  },
  newWeek: (player, world) => startPeriod(weekly, player, world),
  onDeed(deed, call) {
    // Deeds are not sorted by period, so a single one can advance a daily and a weekly task
    // together.
    countTasks(daily, call.player, call, deed);
    countTasks(weekly, call.player, call, deed);
  },
});
