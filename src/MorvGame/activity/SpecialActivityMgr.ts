/*
 * Answers for the new-player offers, the wish tree, the hundred event, the carnival and the
 * holiday events, on top of the fairs it inherits. The state lives in the player's record, which
 * the decorated fields and the `CustomActivity` map reach, so readers see whatever was last
 * written there. A request's reply handler updates that state, takes or shows the gains, and calls
 * `done` last. The red-dot checks compare the state with the config tables. Records can be
 * missing, and the readers then fall back to 0, false or an empty list.
 */
import { FairRecords } from '#game/activity/FairRecords';
import { HundredEventState, hundredEvent } from '#game/activity/hundredEvent';
import { type Done, fetchThen, toastIfOver } from '#game/activity/replies';
import { isClaimable } from '#game/activity/tasks/taskStates';
import { addBackDiamonds, showGains, takeGains } from '#game/city/rewards/showGains';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import type { ReplyOf } from '#main/net/contract';
import {
  type CarnivalRecord,
  type CarnivalSignKey,
  carnivalSignKey,
  type HolidayRecords,
  type HundredEventRecord,
  type NewPlayerOffersRecord,
  WISH_TREE_KEY,
  type WishSlot,
  type WishTreeRecord,
} from '#main/net/contracts/smallEvents';
import { postOnce } from '#main/net/spendGuard';
import { inGlobal, inTasks } from '#main/player/inRecord';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import {
  gemCarnivalSignConfig,
  gemCarnivalTaskConfig,
  gemCarnivalTotalConfig,
  heroCarnivalSignConfig,
  heroCarnivalTaskConfig,
  heroCarnivalTotalConfig,
  hundredEventRewardsConfig,
  lanternRechargeConfig,
  naFuRard1Config,
  naFuRard2Config,
  systemConfigs,
} from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

type Id = string | number;

/**
 * `before` carries the task list from before the draw, so that the caller can compare it with the
 * new record. The `complete` that `drawWishtree` passes does nothing.
 */
type OnWished = (
  reward: WishSlot['reward'],
  hasStageEnded: boolean,
  slotId: string,
  complete: () => void,
  before: Pick<WishTreeRecord, 'taskList'>,
) => void;

const CARNIVAL_DAYS = 7;
const SIGN_IN_ONLY = 2;
/**
 * Once `signCount` reaches this number, no further sign-in is due. The lantern event below follows
 * the same rule with its own number.
 */
const NAFU_SIGN_INS = 7;
const LANTERN_SIGN_INS = 3;

/** The smaller events that have no manager of their own. Other features patch their records in place. */
export class SpecialActivityMgr extends FairRecords {
  @inTasks('special_activity') special_activity: HolidayRecords | undefined;
  @inGlobal('NewPlayerDiscounts') NewPlayerDiscounts: NewPlayerOffersRecord | undefined;
  @inTasks('SevenCarnival') SevenCarnival: CarnivalRecord | undefined;
  @inTasks('hundredevent') hundredevent: HundredEventRecord | undefined;

  static get Instance(): SpecialActivityMgr {
    return ModuleBase.instanceOf(SpecialActivityMgr);
  }

  /**
   * Names the field inside `SevenCarnival` that holds the sign-in record of the running kind. Null
   * without a carnival.
   */
  get SevenCarnivalType(): CarnivalSignKey | null {
    return this.SevenCarnival ? carnivalSignKey(this.SevenCarnival.taskType) : null;
  }

  get WorldTree(): WishTreeRecord | undefined {
    return this.CustomActivity[WISH_TREE_KEY] as WishTreeRecord | undefined;
  }

  /**
   * Writes into the inherited map, so code that reads `CustomActivity` directly sees the new tree
   * too.
   */
  set WorldTree(record: WishTreeRecord) {
    this.CustomActivity[WISH_TREE_KEY] = record;
  }

  /** No-op: the state is read from the player's record. */
  Init(): void {}

  // New-player offers

  getXSTHPicked(id: Id): number | undefined {
    // Undefined means that the offer hasn't been taken. `markOfferTaken` stores the time of the
    // purchase here.
    return this.NewPlayerDiscounts?.pickedList?.[id];
  }

  /** Books an offer that was paid for. */
  markOfferTaken(id: Id): void {
    // Spreading undefined adds nothing, so this also works before there is a record or a list.
    const pickedList = { ...this.NewPlayerDiscounts?.pickedList, [id]: GameTime.Now };
    this.NewPlayerDiscounts = { ...this.NewPlayerDiscounts, pickedList };
    Dispatcher.dispatch(EventNames.NewPlayerDiscounts_UPDATE);
  }

  sendXSTH(id: Id, done?: Done): void {
    const onClaimed = (reply: ReplyOf<'global_checkAndPick'>) => {
      this.NewPlayerDiscounts = reply.NewPlayerDiscounts;
      const gains = takeGains(reply);
      // A reply can come without gains. The record is still updated, but no empty pop-up opens.
      if (gains.length > 0) showGains(reply, gains);
      done?.();
    };
    postOnce('global_checkAndPick', { id }, onClaimed, toastIfOver);
  }

  // Wish tree

  drawWishtree(done?: OnWished): void {
    // The reply replaces the record instead of changing it, so `before` keeps the old `drawNum`
    // for the comparison below.
    const before = this.WorldTree;
    if (!before) {
      TipsMgr.show('notopen');
      return;
    }
    const onDrawn = (reply: ReplyOf<'task_drawWorldTree'>) => {
      this.WorldTree = reply.WorldTree;
      // Taken without a pop-up: the caller gets the reward through `done` and presents it.
      takeGains(reply);
      // The stage number moves on when a stage ends: 2 before and 3 after gives true, 3 and 3
      // gives false.
      const hasStageEnded = reply.WorldTree.drawNum !== before.drawNum;
      done?.(reply.rewardInfo, hasStageEnded, reply.id, () => {}, { taskList: before.taskList });
    };
    postOnce('task_drawWorldTree', {}, onDrawn, toastIfOver);
  }

  pickWishtree(id: Id, done?: Done): void {
    const onClaimed = (reply: ReplyOf<'task_pickWorldTree'>) => {
      this.WorldTree = reply.WorldTree;
      showGains(reply);
      done?.();
    };
    postOnce('task_pickWorldTree', { id }, onClaimed, toastIfOver);
  }

  // Hundred event

  /** Returns a `HundredEventState`. */
  getHundredeventOpen(): number {
    return hundredEvent.state;
  }

  getHundredeventRed(): boolean {
    return hundredEvent.hasReward;
  }

  /** Whether the player has passed a stage since the record was fetched. */
  lacksHundredStage(): boolean {
    // Once the event has ended, a missing stage no longer matters.
    if (this.getHundredeventOpen() === HundredEventState.ended) return false;
    // Below the opening level there are no stages to miss, so the answer is false.
    const stages = hasPassed(systemConfigs.hundredevent_open) ? hundredEventRewardsConfig.GetArrConfig() : [];
    // A stage's id is also its campaign level. If level 20 is passed and the list has no entry for
    // 20, the record is out of date.
    return stages.some(({ _id }) => hasPassed(Number(_id)) && !this.hundredevent?.list?.[_id]);
  }

  sendGetHundredevent(done?: Done): void {
    fetchThen('task_getHundredevent', {}, (reply) => {
      this.setHundredEvent(reply.hundredevent);
      done?.();
    });
  }

  sendPickHundredevent(done?: Done): void {
    const onClaimed = (reply: ReplyOf<'task_pickHundredevent'>) => {
      // Taken before the record is set, since setting it refreshes the red dots, which should see
      // the player's state with the gains.
      const gains = takeGains(reply);
      this.setHundredEvent(reply.hundredevent);
      if (gains.length > 0) showGains(reply, gains);
      done?.();
    };
    postOnce('task_pickHundredevent', {}, onClaimed, toastIfOver);
  }

  /**
   * Fetch and claim both store the record through here. Assigning the field directly would leave
   * the red dots as they were.
   */
  private setHundredEvent(record: HundredEventRecord | undefined): void {
    this.hundredevent = record;
    redPoint.updateRed(Badge.HundredEvent);
    redPoint.update24();
  }

  // Carnival

  get carnivalSignConfig() {
    return this.isGemCarnival ? gemCarnivalSignConfig : heroCarnivalSignConfig;
  }

  /** @param cost the diamonds paid for a past day, which the pop-up doesn't deduct from the day's reward */
  sendCarnivalSign(
    activityType: CarnivalSignKey,
    id: Id,
    cost = 0,
    done?: Done,
    onRefused?: (code: number) => void,
  ): void {
    const onSigned = (reply: ReplyOf<'task_carnivalSign'>) => {
      // The reply holds just the sign-in part, which is put into the carnival's record. Without a
      // carnival there is nowhere to put it, and it is dropped.
      if (this.SevenCarnival) this.SevenCarnival[activityType] = reply.carnivalSign;
      // Has to come before `showGains`, so that the cost is known when the pop-up is made up. With
      // 30 diamonds paid and a reward of 100, the pop-up should say 100 and not 70.
      addBackDiamonds(cost);
      showGains(reply);
      done?.();
    };
    postOnce('task_carnivalSign', { activityType, id, price: cost }, onSigned, onRefused);
  }

  /**
   * Also false without a carnival, so the config getters then return the hero tables.
   */
  private get isGemCarnival(): boolean {
    return this.SevenCarnivalType === 'GemCarnivalSign';
  }

  // Holiday events

  get AprilFoolDay(): HolidayRecords['AprilFoolDay'] {
    return this.special_activity?.AprilFoolDay;
  }

  get nafuActivityInfo(): HolidayRecords['nafu'] {
    return this.special_activity?.nafu;
  }

  /**
   * Tests whether the key is there, not its value, so an entry of 0 or false counts as picked too.
   */
  nafuLingPickById(id: Id): boolean {
    return id in (this.nafuActivityInfo?.pickList ?? {});
  }

  LanternLingPickById(id: Id): boolean {
    return id in (this.special_activity?.LanternRecharge?.pickList ?? {});
  }

  nafuSignRed(): boolean {
    return isSignInDue(this.nafuActivityInfo, NAFU_SIGN_INS);
  }

  LanternSignRed(): boolean {
    return isSignInDue(this.special_activity?.LanternSignIn, LANTERN_SIGN_INS);
  }

  /** Kind 1 measures what was spent, any other what was paid. */
  nafuPickZiRed(kind: number): boolean {
    // Without a record both amounts are undefined, which `reachedTiers` treats as nothing reached.
    const { consumCount, amassCount } = this.nafuActivityInfo ?? {};
    const tiers =
      kind === 1
        ? reachedTiers(naFuRard1Config.GetArrConfig(), consumCount)
        : reachedTiers(naFuRard2Config.GetArrConfig(), amassCount);
    return tiers.some((id) => !this.nafuLingPickById(id));
  }

  LanternPickZiRed(): boolean {
    const paid = this.special_activity?.LanternRecharge?.amassCount;
    return reachedTiers(lanternRechargeConfig.GetArrConfig(), paid).some(
      (id) => !this.LanternLingPickById(id),
    );
  }

  // The holiday events never run, so these send nothing and never call back.

  drawYrj(..._: unknown[]): void {}
  sendGetYrjBuy(..._: unknown[]): void {}

  // Nothing calls the members below

  isOpenActivity(_name: string): boolean {
    return true;
  }

  sendGetWishtree(done?: Done): void {
    fetchThen('task_getWorldTree', {}, (reply) => {
      this.WorldTree = reply.WorldTree;
      done?.();
    });
  }

  get carnivalTaskConfig() {
    return this.isGemCarnival ? gemCarnivalTaskConfig : heroCarnivalTaskConfig;
  }

  get carnivalTotalConfig() {
    return this.isGemCarnival ? gemCarnivalTotalConfig : heroCarnivalTotalConfig;
  }

  /**
   * A missing record counts as ended at 0. At exactly `endTime` the carnival is already over.
   */
  isSevenActivity(): boolean {
    return (this.SevenCarnival?.endTime ?? 0) > GameTime.Now;
  }

  getActivityTime(): string {
    // Zero or less, also for a missing record, gives the fixed text '00:00'.
    const left = (this.SevenCarnival?.endTime ?? 0) - GameTime.Now;
    return left > 0 ? GameTime.GetResidueTime2(left) : '00:00';
  }

  getActivityday(): { total: number; current: number } {
    return { total: CARNIVAL_DAYS, current: this.SevenCarnival?.day ?? 1 };
  }

  getActivityNum(): number {
    return this.SevenCarnival?.activityNum ?? 0;
  }

  getSevenTaskWcCount(id: Id): number {
    return this.SevenCarnival?.taskList[id]?.count ?? 0;
  }

  getSevenTaskIsWc(id: Id): boolean {
    return !!this.SevenCarnival?.taskList[id]?.isFinish;
  }

  getSevenTaskIsLq(id: Id): boolean {
    return !!this.SevenCarnival?.taskList[id]?.isPicked;
  }

  /**
   * The value is a time when set by `setSevenActivityIsLq`, but any entry counts as claimed.
   */
  getSevenActivityIsLq(id: Id): boolean {
    return this.SevenCarnival?.activityList?.[id] !== undefined;
  }

  getTasksByDay(day: Id) {
    // Writes the two flags onto the row objects that the table returns. They show the state at
    // this moment, so ask again after a claim.
    return this.carnivalTaskConfig.GetDaysArrConfig(day).map((row) =>
      Object.assign(row, {
        isFinish: this.getSevenTaskIsWc(row._id),
        isPicked: this.getSevenTaskIsLq(row._id),
      }),
    );
  }

  setSevenTaskIsLq(id: Id): void {
    const carnival = this.SevenCarnival;
    // An unknown task is ignored, so it adds no points either.
    if (!carnival?.taskList[id]) return;
    carnival.taskList[id].isPicked = true;
    // Adds the task's points locally: 40 points and a task worth 10 give 50. Call this once per
    // claim, since the points are added on every call.
    carnival.activityNum = this.getActivityNum() + (this.carnivalTaskConfig.GetConfig(id)?.activity ?? 0);
  }

  setSevenActivityIsLq(id: Id): void {
    const carnival = this.SevenCarnival;
    if (carnival) carnival.activityList = { ...carnival.activityList, [id]: GameTime.Now };
  }

  /**
   * Tasks of days to come don't count: on day 3, asking about day 5 gives false.
   */
  sevenShowRed(day: number): boolean {
    return this.claimableCarnivalTasks.some(({ taskDay }) => taskDay === day);
  }

  /** Kind 2 asks about the sign-in alone, any other about tasks and points, and no kind about all. */
  sevenShowRedAll(kind?: number): boolean {
    const carnival = this.SevenCarnival;
    const sign = this.SevenCarnivalType && carnival?.[this.SevenCarnivalType];
    // Both the carnival and its sign-in record are needed. If either is missing, the answer is
    // false whatever the kind.
    if (!carnival || !sign) return false;
    // Covers today and the days before it, so on day 3 an unclaimed day 1 still lights the dot.
    // The days are object keys, hence strings, and are converted for the comparison.
    const isSignInDue = Object.entries(sign.carnivalSignList).some(
      ([day, { freeRewards }]) => Number(day) <= carnival.day && freeRewards === 0,
    );
    if (kind === SIGN_IN_ONLY) return isSignInDue;
    return (
      (!kind && isSignInDue) ||
      this.claimableCarnivalTasks.length > 0 ||
      this.carnivalTotalConfig
        .GetArrConfig()
        .some(
          ({ _id, activityValue }) =>
            carnival.activityNum >= activityValue && !this.getSevenActivityIsLq(_id),
        )
    );
  }

  sendSevenCarnival(done?: Done): void {
    fetchThen('task_SevenCarnival', {}, (reply) => {
      this.SevenCarnival = reply.SevenCarnival;
      done?.();
    });
  }

  sendGetCarnivalSign(activityType: CarnivalSignKey, done?: Done): void {
    fetchThen('task_getCarnivalSign', { activityType }, (reply) => {
      if (this.SevenCarnival) this.SevenCarnival[activityType] = reply.CarnivalSign;
      done?.();
    });
  }

  /**
   * The handler reads no carnival record from the reply, so the claim and its points are booked
   * locally before `done` runs.
   */
  sendPickSevenCarnival(taskId: Id, done?: Done): void {
    postOnce('task_pickSevenCarnival', { taskId }, (reply) => {
      this.setSevenTaskIsLq(taskId);
      showGains(reply);
      done?.();
    });
  }

  /**
   * Booked locally as well, with the current time as the mark of the claim.
   */
  sendPickSevenCarnivalActivity(activityId: Id, done?: Done): void {
    postOnce('task_pickSevenCarnivalActivity', { activityId }, (reply) => {
      this.setSevenActivityIsLq(activityId);
      showGains(reply);
      done?.();
    });
  }

  private get claimableCarnivalTasks() {
    // Without a carnival the list is empty. A task for day 4 is left out on day 3, even if it is
    // finished.
    const { taskList = {}, day = 0 } = this.SevenCarnival ?? {};
    return Object.values(taskList).filter((task) => task.taskDay <= day && isClaimable(task));
  }

  newDay(): void {}
  openActivityInit(): void {}
  getNaFuActivityInfo(..._: unknown[]): void {}
  getNaFuSignLing(..._: unknown[]): void {}
  getNaFuPickFuzi(..._: unknown[]): void {}
  getNaFuDraw(..._: unknown[]): void {}
  getLanternSignLing(..._: unknown[]): void {}
  getLanternInfo(..._: unknown[]): void {}
  getLanternPickRecharge(..._: unknown[]): void {}
  sendGetYrjTask(..._: unknown[]): void {}
  sendGetYrjShop(..._: unknown[]): void {}
  sendGetYrjBox(..._: unknown[]): void {}
}

/**
 * The first sign-in is due at once. A later one is due when a full `DAY` has passed since
 * `signTime`, whatever the calendar date: signed at 20:00, the next is due at 20:00 the day after.
 * With a length of 3, a count of 3 ends it.
 */
function isSignInDue(record: HolidayRecords['LanternSignIn'], length: number): boolean {
  if (!record) return false;
  const { signCount, signTime } = record;
  return !signCount || (signCount < length && !!signTime && GameTime.Now >= signTime + DAY);
}

/**
 * With 100 reached, tiers at 50 and 100 are returned and one at 200 isn't. An amount of 0 gives no
 * tier, not even one that asks for 0.
 */
const reachedTiers = (tiers: readonly { _id: Id; consum: number }[], amount = 0): Id[] =>
  amount ? tiers.filter(({ consum }) => consum <= amount).map(({ _id }) => _id) : [];
