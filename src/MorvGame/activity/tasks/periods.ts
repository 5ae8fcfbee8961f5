/*
 * Gives the seven-day challenge, the daily tasks and the weekly tasks one common shape, so that
 * the reward boxes, the task pages and the red points needn't know which of them they handle.
 * Nothing is stored here: reads go to the config tables, the clock or TaskMgr at each call, and
 * claims are passed on to TaskMgr with the caller's callback. The challenge is only a track of
 * points and tiers, while the two periods also have tasks, an opening level and an end.
 */
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { isClaimable, type Tier, waitingTiers } from '#game/activity/tasks/taskStates';
import type { TierRewards } from '#game/activity/tasks/tierRewards';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import type { TaskState, TierClaims } from '#main/net/contracts/tasks';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import {
  dailyActiveRewardsConfig,
  dailyTaskConfig,
  sevenDaysRewardConfig,
  systemConfigs,
  weeklyActiveRewardsConfig,
  weeklyTasksConfig,
} from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

type Id = string | number;

export type RegularTask = ConfigRow<'DailyTask'> | ConfigRow<'WeeklyTasks'>;

/** Points that tasks add up, and the reward tiers that they reach. */
export interface Track {
  /** The `type` of its reward boxes and the `taskType` of its rows. */
  kind: number;
  /**
   * Thresholds must rise in this order, since showRewardTrack fills the bars from one tier to the
   * next and sets the last entry apart.
   */
  tiers(): (Tier & TierRewards)[];
  points(): number;
  /**
   * Keyed by tier id. A missing or zero entry counts as unclaimed, and stampTiers writes the time
   * of the claim.
   */
  claims(): TierClaims;
  claimTier(tierId: Id, done: () => void): void;
}

/** What tells the daily tasks from the weekly ones. */
export interface Period extends Track {
  /** The item that stands for its points. */
  pointItem: 'DailyActivity' | 'WeeklyActivity';
  isOpen(): boolean;
  /**
   * In the unit of GameTime.Now, which untilRefresh subtracts from it.
   */
  end(): number;
  tasks(): RegularTask[];
  /** Returns the points that a task's claim adds. */
  worthOf(taskId: Id): number;
  /**
   * Undefined if no state is held for the task, which then sorts as unfinished and can't be
   * claimed.
   */
  stateOf(taskId: Id): TaskState | undefined;
  claim(taskId: Id, done: () => void): void;
}

/**
 * The kind is also the index in `tracks`, so the numbers here and the order there must change
 * together.
 */
export const challenge: Track = {
  kind: 0,
  tiers: () => sevenDaysRewardConfig.GetArrConfig(),
  points: () => TaskMgr.Instance.getActivityNum(),
  claims: () => TaskMgr.Instance.activityList,
  claimTier: (id, done) => TaskMgr.Instance.task_pick_seven_day_activity(id, done),
};

const daily: Period = {
  kind: 1,
  tiers: () => dailyActiveRewardsConfig.GetArrConfig(),
  points: () => TaskMgr.Instance.getDailyActivityNum(),
  claims: () => TaskMgr.Instance.dailyTaskActivity,
  claimTier: (id, done) => TaskMgr.Instance.task_pick_daily_task_activity(id, done),
  pointItem: 'DailyActivity',
  isOpen: () => hasPassed(systemConfigs.DailyTask_open),
  end: () => GameTime.TodayZeroSec + DAY,
  tasks: () => dailyTaskConfig.GetArrConfig(),
  // An id that the table lacks adds no points.
  worthOf: (id) => dailyTaskConfig.GetConfig(id)?.DailyActivity ?? 0,
  stateOf: (id) => TaskMgr.Instance.dailyTask[id],
  claim: (id, done) => TaskMgr.Instance.pickTaskReward(id, done),
};

const weekly: Period = {
  kind: 2,
  tiers: () => weeklyActiveRewardsConfig.GetArrConfig(),
  points: () => TaskMgr.Instance.getWeeklyActivityNum(),
  claims: () => TaskMgr.Instance.weeklyTaskActivity,
  claimTier: (id, done) => TaskMgr.Instance.task_pick_weekly_task_activity(id, done),
  pointItem: 'WeeklyActivity',
  isOpen: () => hasPassed(systemConfigs.WeeklyTask_open),
  end: () => GameTime.getNextMondayTimestamp(),
  tasks: () => weeklyTasksConfig.GetArrConfig(),
  worthOf: (id) => weeklyTasksConfig.GetConfig(id)?.WeeklyActivity ?? 0,
  stateOf: (id) => TaskMgr.Instance.weeklyTask[id],
  claim: (id, done) => TaskMgr.Instance.pickWeeklyTaskReward(id, done),
};

export const periods = { daily, weekly };

/** By kind. */
export const tracks: readonly Track[] = [challenge, daily, weekly];

/** Whether a task or a tier of points waits to be claimed. */
export function hasWaitingReward(period: Period): boolean {
  const hasTask = period.tasks().some(({ _id }) => isClaimable(period.stateOf(_id)));
  // With 45 points, tiers at 20, 40 and 60 and only the first claimed, the tier at 40 waits and
  // the result is true.
  return hasTask || waitingTiers(period.tiers(), period.points(), period.claims()).length > 0;
}
