/*
 * Holds the local copy of the daily, weekly, main and recharge tasks, and sends the requests that
 * fetch or claim them. A fetch replaces the held lists, while a claim changes the copy once its
 * reply arrives, then shows the gains and calls back. The main task is also counted locally
 * between syncs, when screens report deeds through `setMainTaskDate` or a core message. `init`
 * must have run before that message and the item event have their handlers, and `Init` needs the
 * player's record.
 */
import { gameEvents } from '#engine/EventBus';
import { guideToMainTask } from '#game/activity/tasks/mainTaskGuides';
import { NewcomerTasks } from '#game/activity/tasks/NewcomerTasks';
import { isClaimable, markPicked, stampTiers } from '#game/activity/tasks/taskStates';
import { openAwardDialog } from '#game/city/rewards/openAwardDialog';
import { quickPickedPrivilege } from '#game/city/rewards/quickPickedPrivilege';
import { showGains, showSmallGains } from '#game/city/rewards/showGains';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { sendPickCornucopia, sendPTUpgrade } from '#game/hero/profile/titleRequests';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { QuickClaim } from '#main/net/contracts/quickClaims';
import {
  FIRST_MAIN_TASK,
  MainTask,
  type MainTaskRecord,
  type MainTaskType,
  type TaskState,
  type TierClaims,
} from '#main/net/contracts/tasks';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { inTasks } from '#main/player/inRecord';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import type { RewardReply } from '#main/player/RewardReply';
import type { ItemList, Keyed } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import {
  dailyActiveRewardsConfig,
  dailyTaskConfig,
  mainTaskConfig,
  systemConfigs,
  weeklyActiveRewardsConfig,
  weeklyTasksConfig,
} from '#main/tables/initConfig';

type Id = string | number;
type Done = () => void;
type Claimed = (items: ItemList | undefined) => void;

/** The row kind whose claims belong to `rechargeGift2`. */
const SECOND_RECHARGE_LIST = 4;
const REFRESH_SECONDS = 60;
/**
 * The default for a record that has no main task: the first one, with nothing counted.
 */
const FIRST_TASK = { taskId: FIRST_MAIN_TASK, count: 0, isFinish: false, isPicked: false, isEnd: false };

/**
 * Mirrors the player's tasks and sign-ins; the server counts and rewards them. In method names `Wc` means
 * finished and `Lq` claimed.
 */
export class TaskMgr extends NewcomerTasks {
  /** As the record has it. The pass's screens read `GameMgr.battlePass`. */
  battle_pass: unknown = [];
  /**
   * Keyed by task id. A fetch assigns a whole new list, so look a task up again after one instead
   * of keeping the old object.
   */
  @inTasks('dailyTask', {}) dailyTask: Keyed<TaskState>;
  /**
   * The midnight that began the day of the last fetch. `getDailyTaskFinishCount` compares it with
   * today's to tell whether the list is out of date.
   */
  @inTasks('dailyTaskTime', 0) dailyTaskTime: number;
  /**
   * Grows locally with each claimed task, and decides which tiers `setDailyActivityIsLq` marks.
   */
  @inTasks('dailyTaskActivityNum', 0) dailyTaskActivityNum: number;
  @inTasks('dailyTaskActivity', {}) dailyTaskActivity: TierClaims;
  @inTasks('weeklyTask', {}) weeklyTask: Keyed<TaskState>;
  @inTasks('weeklyTaskActivityNum', 0) weeklyTaskActivityNum: number;
  @inTasks('weeklyTaskActivity', {}) weeklyTaskActivity: TierClaims;
  @inTasks('rechargeGift', {}) rechargeGift: Keyed<TaskState>;
  @inTasks('rechargeGift2', {}) rechargeGift2: Keyed<TaskState>;
  @inTasks('mainTask', FIRST_TASK) mainTask: MainTaskRecord;
  /** `updateActivityRed` does nothing before this time. */
  reqCD = 0;
  /** Whether the player has done something that only the server counts for the tasks. */
  private areTasksOld = false;

  static get Instance(): TaskMgr {
    return ModuleBase.instanceOf(TaskMgr);
  }

  /** Whether a task's "go" is waiting for its guide, which clears the flag. */
  get isClickGoTo(): boolean {
    return Core.guide.isClickGoTo;
  }

  /**
   * The guide holds the only copy of the flag, so the manager and the guide can't disagree.
   */
  set isClickGoTo(value: boolean) {
    Core.guide.isClickGoTo = value;
  }

  /**
   * The item event only sets a flag. The fetch waits until `refreshBoard` is called and finds that
   * the badge could change.
   */
  override init(): void {
    Core.message.on('OnTaskMgrSetMainTaskDate', this.OnTaskMgrSetMainTaskDate, this);
    // Whatever finishes a task pays or earns something.
    gameEvents.on('ITEM_MODIFIED', () => (this.areTasksOld = true));
  }

  /**
   * Unlike `init`, this reads the player's record, so it can run only once `playerInfo` is there.
   */
  Init(): void {
    const { tasks } = SPlayer.Inst.playerInfo;
    // A record without the key, or with an empty value under it, gives an empty list.
    this.battle_pass = ('battle_pass' in tasks && tasks.battle_pass) || [];
    this.renewFourteenSign();
    GameMgr.Instance.global_getQuestionOnOff();
  }

  /** Fetches what the task badges depend on, at most once a minute. */
  updateActivityRed(): void {
    if (this.reqCD > GameTime.Now) return;
    // Set before any reply arrives, so a failed request also waits out the minute. A call at 1000
    // blocks further ones until 1060.
    this.reqCD = GameTime.Now + REFRESH_SECONDS;
    this.getRechargeGiftInfo(announceActivityChange);
    this.getDailyTaskInfo(announceActivityChange);
    Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
  }

  /** Fetches the tasks for the Quest Board's badge, if it may have become due since. */
  refreshBoard(): void {
    const isOpen = hasPassed(systemConfigs.DailyTask_open);
    // A badge that is already lit would gain nothing from a fetch, so the request is spared.
    if (isOpen && this.areTasksOld && !redPoint.check(Badge.Tasks))
      this.getDailyTaskInfo(announceActivityChange);
  }

  // Daily tasks

  /** Fetches the weekly tasks too, and calls back only if both arrive. */
  getDailyTaskInfo(callback?: Done): void {
    // Cleared as the request goes out, not when it returns, so that an item change in the meantime
    // marks the tasks as old again.
    this.areTasksOld = false;
    NetworkClient.DoGamePostAsync('task_daily_task_list', {}, (reply) => {
      if (reply.r !== 0 || !reply.dailyTask) return;
      this.dailyTask = reply.dailyTask;
      // Stamped together with the list, since the two are only meaningful as a pair.
      this.dailyTaskTime = GameTime.TodayZeroSec;
      this.dailyTaskActivity = reply.dailyTaskActivity ?? this.dailyTaskActivity;
      this.dailyTaskActivityNum = reply.dailyTaskActivityNum || this.dailyTaskActivityNum;
      this.getWeeklyTaskInfo(callback);
    });
  }

  /** Calls back with the held tasks: the manager has a list, if only an empty one, from its start. */
  getDailyTaskInfo2(callback: Done): void {
    callback();
  }

  /**
   * The task is marked before the callback runs, so a caller that redraws its rows there already
   * finds it claimed.
   */
  pickTaskReward(taskId: Id, callback?: Claimed): void {
    postOnce('task_pick_daily_task', { taskId }, (reply) => {
      this.setDailyTaskIsLq(taskId);
      showSmallGains(reply);
      fillCornucopia();
      SkillResearchActivityMgr.Instance.refreshPoints();
      callback?.(reply.items);
    });
  }

  /** The points of the claimed tasks come with the next fetch. */
  pickTaskRewardAll(callback?: Done): void {
    this.quickPickedPrivilege(QuickClaim.DailyTasks, 0, () => {
      // One request covers all the tasks, but the cornucopia is filled once for each, as single
      // claims would do: three claimable tasks add three units. The filter picks them before the
      // loop changes any.
      for (const task of Object.values(this.dailyTask).filter(isClaimable)) {
        fillCornucopia();
        task.isPicked = true;
      }
      SkillResearchActivityMgr.Instance.refreshPoints();
      callback?.();
    });
  }

  task_pick_daily_task_activity(activityId: Id, callback?: Done): void {
    postOnce('task_pick_daily_task_activity', { activityId }, (reply) => {
      // The tiers are marked before the callback, so that a box which redraws in it shows as
      // claimed.
      this.setDailyActivityIsLq(activityId);
      showGains(reply);
      callback?.();
    });
  }

  /** Returns how many tasks were claimed today. Right after midnight the record still holds yesterday's. */
  getDailyTaskFinishCount(): number {
    if (this.dailyTaskTime !== GameTime.TodayZeroSec) return 0;
    return Object.values(this.dailyTask).filter(({ isPicked }) => isPicked).length;
  }

  /**
   * Points are added only if `markPicked` reports success. With 40 points held, a task worth 10
   * gives 50; a task without a config row adds 0.
   */
  setDailyTaskIsLq(taskId: Id): void {
    if (!markPicked(this.dailyTask[taskId])) return;
    this.dailyTaskActivityNum += dailyTaskConfig.GetConfig(taskId)?.DailyActivity ?? 0;
  }

  getDailyActivityNum(): number {
    return this.dailyTaskActivityNum;
  }

  /** Marks every tier that is reached, whichever was tapped. */
  setDailyActivityIsLq(_tierId: Id): void {
    // Works from the points held at this moment, so the points of claimed tasks must have been
    // added before.
    stampTiers(dailyActiveRewardsConfig.GetArrConfig(), this.dailyTaskActivityNum, this.dailyTaskActivity);
  }

  // Weekly tasks

  getWeeklyTaskInfo(callback?: Done): void {
    NetworkClient.DoGamePostAsync('task_weekly_task_list', {}, (reply) => {
      // The weekly reply names its list `WeeklyTasks`, while the field here is `weeklyTask`.
      if (reply.r !== 0 || !reply.WeeklyTasks) return;
      this.weeklyTask = reply.WeeklyTasks;
      this.weeklyTaskActivity = reply.WeeklyTasksActivity ?? this.weeklyTaskActivity;
      this.weeklyTaskActivityNum = reply.WeeklyTasksActivityNum || this.weeklyTaskActivityNum;
      callback?.();
    });
  }

  /**
   * Differs from the daily claim in that it neither fills the cornucopia nor refreshes the
   * research points.
   */
  pickWeeklyTaskReward(taskId: Id, callback?: Claimed): void {
    postOnce('task_pick_weekly_task', { taskId }, (reply) => {
      this.setWeeklyTaskIsLq(taskId);
      showSmallGains(reply);
      callback?.(reply.items);
    });
  }

  task_pick_weekly_task_activity(activityId: Id, callback?: Done): void {
    postOnce('task_pick_weekly_task_activity', { activityId }, (reply) => {
      this.setWeeklyActivityIsLq(activityId);
      showGains(reply);
      callback?.();
    });
  }

  /**
   * Follows the daily rule: no points without a successful mark, and 0 for a task without a config
   * row.
   */
  setWeeklyTaskIsLq(taskId: Id): void {
    if (!markPicked(this.weeklyTask[taskId])) return;
    this.weeklyTaskActivityNum += weeklyTasksConfig.GetConfig(taskId)?.WeeklyActivity ?? 0;
  }

  getWeeklyActivityNum(): number {
    return this.weeklyTaskActivityNum;
  }

  setWeeklyActivityIsLq(_tierId: Id): void {
    stampTiers(weeklyActiveRewardsConfig.GetArrConfig(), this.weeklyTaskActivityNum, this.weeklyTaskActivity);
  }

  // The main task

  /** Advances the local count, if the current task is of this type. */
  setMainTaskDate(type: MainTaskType, amount?: number): void {
    const task = this.mainTask;
    const row = mainTaskConfig.GetConfig(task.taskId ?? '');
    // A report of another type ends here, without an event, so screens may report deeds whatever
    // the current task is.
    if (!row?.tasktype || row.tasktype !== type) return;
    // With a target of 5 and a count of 4, a report without an amount gives 5, and the next line
    // then finishes the task.
    if (row.number) task.count = advanced(type, this.getFinishCount(), amount);
    // A row without a target is finished by a single report of its type. The flag is only ever set
    // here; a new record from the server replaces it.
    if (!row.number || this.getFinishCount() >= row.number) task.isFinish = true;
    gameEvents.emit('updateMainTask');
  }

  /**
   * Lets a sender report a deed by message. The first argument is the event's name and isn't used.
   */
  OnTaskMgrSetMainTaskDate(_event: string, { type, count }: { type: MainTaskType; count?: number }): void {
    this.setMainTaskDate(type, count);
  }

  /** Replaces the local count with the server's, which also sees the deeds that no screen reports. */
  syncMainTask(): void {
    NetworkClient.DoGamePostAsync('task_getMainTask', {}, (reply) => {
      if (reply.r !== 0) return;
      this.mainTask = reply.mainTask;
      gameEvents.emit('updateMainTask');
    });
  }

  /** Claims the task and moves on to the next. `isPass` skips it, which only a developer's server allows. */
  task_pickMainTask(callback?: Done, isPass = false): void {
    postOnce(isPass ? 'task_passMainTask' : 'task_pickMainTask', {}, (reply) => {
      // Replaced before the callback, because the strip and the panel both redraw from this record
      // in theirs.
      this.mainTask = reply.mainTask;
      showSmallGains(reply);
      callback?.();
    });
  }

  taskGoTo(): void {
    // Raised before the guide starts: set afterwards, it could undo a clearing that the guide had
    // already done.
    this.isClickGoTo = true;
    guideToMainTask(this.getMainTaskType(), mainTaskConfig.GetConfig(this.getMainTaskId())?.number);
  }

  /**
   * The deed is counted only after the server has accepted it. It advances the main task only if
   * that is of the `viewMonster` type, but the callback runs either way.
   */
  sendWatchPveMonsterDetail(callback?: Done): void {
    NetworkClient.DoGamePostAsync('task_watchPveMonsterDetail', {}, ({ r }) => {
      if (r !== 0) return;
      this.setMainTaskDate(MainTask.viewMonster, 1);
      callback?.();
    });
  }

  mainTaskIsFinish(): boolean {
    return !!this.mainTask.isFinish;
  }

  mainTaskIsPicked(): boolean {
    return !!this.mainTask.isPicked;
  }

  getMainIsEnd(): boolean {
    return !!this.mainTask.isEnd;
  }

  getMainTaskId(): string {
    return this.mainTask.taskId ?? FIRST_MAIN_TASK;
  }

  /**
   * A task without a config row counts as `passLevel`, so `taskGoTo` has a type to hand to the
   * guide in any case.
   */
  getMainTaskType(): MainTaskType {
    return mainTaskConfig.GetConfig(this.getMainTaskId())?.tasktype ?? MainTask.passLevel;
  }

  /**
   * A missing or unreadable count becomes NaN in `Number`, and `|| 0` turns that into 0, so
   * callers can compare and add without a check.
   */
  getFinishCount(): number {
    return Number(this.mainTask.count) || 0;
  }

  // Recharge tasks

  getRechargeGiftInfo(callback?: Done): void {
    NetworkClient.DoGamePostAsync('task_recharge_git_list', {}, (reply) => {
      if (reply.r !== 0 || !reply.rechargeGift) return;
      const { recharge_gift_total, recharge_gift_total2 } = reply;
      this.rechargeGift = reply.rechargeGift;
      this.rechargeGift2 = reply.rechargeGift2 ?? this.rechargeGift2;
      // Both holders get the same totals, so code that reads either one sees the same numbers.
      for (const holder of [ShopManager.Instance, SPlayer.Inst.hGlobal])
        Object.assign(holder, { recharge_gift_total, recharge_gift_total2 });
      callback?.();
    });
  }

  /**
   * The server receives only the id. `rowKind` decides which local list is marked: 4 means the
   * second, any other value the first.
   */
  pickRechargeGiftReward(id: Id, rowKind: number, callback?: Claimed): void {
    postOnce('task_pick_recharge_gift', { id }, (reply) => {
      if (rowKind === SECOND_RECHARGE_LIST) this.setRechargeGiftIsLq2(id);
      else this.setRechargeGiftIsLq(id);
      showGains(reply);
      callback?.(reply.items);
    });
  }

  setRechargeGiftIsLq(id: Id): void {
    markPicked(this.rechargeGift[id]);
  }

  /** Returns whether all of them are claimed. */
  isqbRechargeGiftIsLq(): boolean {
    // An empty list counts as fully claimed, because `every` is true when there is nothing to
    // test.
    return Object.values(this.rechargeGift).every(({ isPicked }) => isPicked);
  }

  setRechargeGiftIsLq2(id: Id): void {
    markPicked(this.rechargeGift2[id]);
  }

  // Claims that the city and the player's card define

  quickPickedPrivilege(kind: QuickClaim, levelId = 0, callback?: (hasRewards: boolean) => void): void {
    // The bare name is the imported function, not this method, so this is no recursion. The
    // wrapper makes the callback optional.
    quickPickedPrivilege(kind, levelId, (hasRewards) => callback?.(hasRewards));
  }

  // Nothing calls the members below

  get PlayerTitlePrivilege(): unknown {
    return SPlayer.Inst.hGlobal.PlayerTitlePrivilege;
  }

  /**
   * An unknown id gives false here and 0 in the count getters below, so they don't tell a missing
   * task from an untouched one.
   */
  getDailyTaskIsWc(taskId: Id): boolean {
    return !!this.dailyTask[taskId]?.isFinish;
  }

  getDailyTaskWcCount(taskId: Id): number {
    return this.dailyTask[taskId]?.count ?? 0;
  }

  getDailyTaskIsLq(taskId: Id): boolean {
    return !!this.dailyTask[taskId]?.isPicked;
  }

  getDailyActivityIsLq(tierId: Id): boolean {
    return !!this.dailyTaskActivity[tierId];
  }

  getWeeklyTaskIsWc(taskId: Id): boolean {
    return !!this.weeklyTask[taskId]?.isFinish;
  }

  getWeeklyTaskWcCount(taskId: Id): number {
    return this.weeklyTask[taskId]?.count ?? 0;
  }

  getWeeklyTaskIsLq(taskId: Id): boolean {
    return !!this.weeklyTask[taskId]?.isPicked;
  }

  getWeeklyActivityIsLq(tierId: Id): boolean {
    return !!this.weeklyTaskActivity[tierId];
  }

  getIsGoTo(): boolean {
    return this.isClickGoTo;
  }

  getRechargeGiftIsWc(id: Id): boolean {
    return !!this.rechargeGift[id]?.isFinish;
  }

  getRechargeGiftWcCount(id: Id): number {
    return this.rechargeGift[id]?.count ?? 0;
  }

  getRechargeGiftIsLq(id: Id): boolean {
    return !!this.rechargeGift[id]?.isPicked;
  }

  getRechargeGiftIsWc2(id: Id): boolean {
    return !!this.rechargeGift2[id]?.isFinish;
  }

  getRechargeGiftWcCount2(id: Id): number {
    return this.rechargeGift2[id]?.count ?? 0;
  }

  getRechargeGiftIsLq2(id: Id): boolean {
    return !!this.rechargeGift2[id]?.isPicked;
  }

  isqbRechargeGiftIsLq2(): boolean {
    return Object.values(this.rechargeGift2).every(({ isPicked }) => isPicked);
  }

  showLevelBoxAward(reply: RewardReply, isLevelBox = false): void {
    openAwardDialog(reply, { isLevelBox });
  }

  sendPTUpgrade(callback: Done): void {
    sendPTUpgrade(callback);
  }

  sendPickCornucopia(callback: Done): void {
    sendPickCornucopia(callback);
  }
}

/** Makes the open screens and the city's buttons check their badges. */
export function announceActivityChange(): void {
  // Two separate buses are used, and a listener on one doesn't hear the other, so both calls are
  // needed.
  gameEvents.emit('updateRed');
  Dispatcher.dispatch(EventNames.ACTIVITY_MODIFIED);
}

/**
 * `passLevel` ignores the reported amount and takes the highest passed level, so replaying a level
 * adds nothing. `cardsOfOneSpell` keeps the best value: from 4, a report of 3 leaves 4 and a
 * report of 6 gives 6. The other types add up, and a missing or zero amount counts as 1, so 4
 * becomes 5.
 */
function advanced(type: MainTaskType, count: number, amount = 0): number {
  if (type === MainTask.passLevel) return highestPassedLevel();
  if (type === MainTask.cardsOfOneSpell) return Math.max(count, amount);
  return count + (amount || 1);
}

/**
 * The fallback to 0 matters: adding an undefined unit would turn the stored total into NaN.
 */
function fillCornucopia(): void {
  SPlayer.Inst.hGlobal.CornucopiaActive += systemConfigs.Cornucopia_ActiveUnit || 0;
}
