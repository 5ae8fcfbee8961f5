/*
 * Hooks the tasks into the rest of the game when the module loads. It provides the task manager,
 * registers its start, fills two entries of the activity buttons, adds the red-point rules and
 * listens for two events. The registered functions keep no state and ask the managers anew at each
 * call, so buttons and red points follow the managers' current data.
 */
import { gameEvents } from '#engine/EventBus';
import { AvyBtnConfigs, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { HundredEventState } from '#game/activity/hundredEvent';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { hasWaitingReward, periods } from '#game/activity/tasks/periods';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { provide } from '#main/core/features';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';
import { UIe } from '#main/ui/RES';

const tasks = () => TaskMgr.Instance;
const special = () => SpecialActivityMgr.Instance;

// The instance is fetched right here at load, while its Init is only registered and runs when the
// start under that key is called.
provide('mainTasks', tasks());
managerStarts['TaskMgr.Init'] = () => tasks().Init();

// The seven-day challenge's screen also carries the hundred event.
AvyBtnConfigs[AvyType.Seven] = {
  button: {
    name: captionKey(Caption.newcomerChallenge),
    icon: 'seven',
    redId: Badge.SevenDays,
    sortIndex: 2,
    onTop: true,
  },
  panel: screen(UIe.Prefab.sevenDaysTask),
  // Either event is enough to show the button, and each has its own level gate.
  isShown: () =>
    (hasPassed(systemConfigs.Sevendays_open) && !!tasks().isSevenActivity()) ||
    (hasPassed(systemConfigs.hundredevent_open) &&
      special().getHundredeventOpen() !== HundredEventState.ended),
  // Both requests may go out in one call, and each is handed the same callback. The seven-day one
  // needs exactly 0, so an undefined result sends nothing.
  fetch(again) {
    if (hasPassed(systemConfigs.Sevendays_open) && tasks().isSevenActivity() === 0)
      tasks().task_seven_day_task(again);
    if (special().lacksHundredStage()) special().sendGetHundredevent(again);
  },
};
AvyBtnConfigs[AvyType.Hundredevent] = {
  button: { name: captionKey(Caption.serverLaunchChallenge), icon: 'kftz', redId: Badge.HundredEvent },
  // The seven-day entry's check already covers this event, so this one stays off the list.
  isShown: () => false,
};

// The gate comes first, so a period that isn't open yet shows no red point whatever its tasks say.
redPoint.addRule(Badge.DailyTasks, () => periods.daily.isOpen() && hasWaitingReward(periods.daily));
redPoint.addRule(Badge.WeeklyTasks, () => periods.weekly.isOpen() && hasWaitingReward(periods.weekly));
redPoint.addRule(Badge.SevenDays, () => tasks().sevenShowRedAll());
gameEvents.on('ACTIVITY_MODIFIED', () => redPoint.updateRed(Badge.Tasks));

// Most tasks are finished in a battle, and only the server counts them.
Core.message.on('LeavingTheBattle', () => {
  if (hasPassed(systemConfigs.DailyTask_open)) tasks().updateActivityRed();
  tasks().refreshSevenDays();
});
