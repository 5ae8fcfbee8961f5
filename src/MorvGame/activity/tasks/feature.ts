import { gameEvents } from '#engine/EventBus';
import { hasWaitingReward, periods } from '#game/activity/tasks/periods';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { provide } from '#main/core/features';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';

provide('mainTasks', TaskMgr.Instance);
managerStarts['TaskMgr.Init'] = () => TaskMgr.Instance.Init();

redPoint.addRule(Badge.DailyTasks, () => hasWaitingReward(periods.daily));
redPoint.addRule(Badge.WeeklyTasks, () => hasWaitingReward(periods.weekly));
redPoint.addRule(Badge.SevenDays, () => TaskMgr.Instance.sevenShowRedAll());
gameEvents.on('ACTIVITY_MODIFIED', () => redPoint.updateRed(Badge.Tasks));

// Most tasks are finished in a battle, and only the server counts them.
Core.message.on('LeavingTheBattle', () => {
  if (highestPassedLevel() >= systemConfigs.DailyTask_open) TaskMgr.Instance.updateActivityRed();
  TaskMgr.Instance.refreshSevenDays();
});
