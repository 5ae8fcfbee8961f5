/*
 * Fetches and claims the newcomer offers, and answers whether their entries and badges show. A
 * fetch first compares its own deadline, such as `sevenDayCD`, with the time: before it the
 * callback runs at once on the held state, afterwards a request goes out and a good reply updates
 * that state. Claims go through `postOnce`, then change the held state, show the gains and call
 * back. Times are in seconds and are compared with `GameTime.Now`.
 */
import { hundredEvent } from '#game/activity/hundredEvent';
import { isClaimable, markPicked, stampTiers, waitingTiers } from '#game/activity/tasks/taskStates';
import { addBackDiamonds, showGains } from '#game/city/rewards/showGains';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import type { ReplyOf } from '#main/net/contract';
import type { CheckInRecord, FourteenSignRecord, WeeklySignRecord } from '#main/net/contracts/signIn';
import {
  CHALLENGE_DAYS,
  type SevenDaysRecord,
  type TierClaims,
  TierRefusal,
} from '#main/net/contracts/tasks';
import { NO_REPLY } from '#main/net/http/noReply';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { inRecord, inTasks } from '#main/player/inRecord';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { sevenDaysRewardConfig, sevenDaysTaskConfig, systemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

type Id = string | number;
type Done = () => void;

export type SevenDaysTaskRow = ConfigRow<'SevenDaysTask'> & { isFinish: boolean; isPicked: boolean };

/** Seconds for which a fetch is answered from the held state. */
const Throttle = { challenge: 60, signInRetry: 5, signIn: 60, fourteen: 60, checkIn: 30 } as const;
const SIGN_IN_DAYS = 7;
const NO_TIME = '00:00';

const NO_SIGN_IN: WeeklySignRecord = { reFreshTime: 0, isPaid: false, SevenDaysSignList: {} };
/**
 * With both times at 0 the check-in counts as closed until a record arrives.
 */
const NO_CHECK_IN: CheckInRecord = { startTime: 0, endTime: 0, cdTime: 0, count: 0, pickCount: 0 };

const inChallenge = inRecord(({ tasks }) => tasks.SevenDaysTask);

/** The part of `TaskMgr` that holds the seven-day challenge, the two sign-ins and the ad check-in. */
export abstract class NewcomerTasks extends ModuleBase {
  @inChallenge('taskList', {}) taskList: SevenDaysRecord['taskList'];
  @inChallenge('activityNum', 0) activityNum: number;
  @inChallenge('day', 1) day: number;
  /**
   * 0 means not fetched yet, which `isSevenActivity` reports apart from a challenge that is over.
   */
  @inChallenge('endTime', 0) endTime7: number;
  @inChallenge('startTime', 0) startTime7: number;
  @inChallenge('activityList', {}) activityList: TierClaims;
  /**
   * The second until which a fetch is answered from the held state. The other fields ending in
   * `CD` or `Cd` work the same way, and 0 lets the next fetch through.
   */
  sevenDayCD = 0;

  @inTasks('SevenDaysSign', NO_SIGN_IN) SevenDaysSign: WeeklySignRecord;
  sevenDaySignCD = 0;

  FourteenSign: FourteenSignRecord | undefined;
  /** The code of the last reply. Anything but 0 closes the entry. */
  fourteenSignInState = 0;
  fourteenSignCD = 0;

  @inTasks('NewplayerCheckIn', NO_CHECK_IN) NewplayerCheckIn: CheckInRecord;
  xrhlCd = 0;

  /** Unlike the others it isn't in the player's record, and a new day brings a day to sign. */
  protected renewFourteenSign(): void {
    // Clears the deadline, or the fetch below could be answered from yesterday's state. Nothing is
    // fetched if no sign-in is held.
    this.fourteenSignCD = 0;
    if (this.FourteenSign) this.getFourteenSign(() => redPoint.update38());
  }

  // The seven-day challenge

  task_seven_day_task(callback?: Done): void {
    if (this.sevenDayCD > GameTime.Now) {
      callback?.();
      redPoint.update24();
      return;
    }
    // Set before the reply, so that calls made meanwhile don't send again. A fetch at second 1000
    // sets 1060: a call at 1059 uses the held state, one at 1060 asks the server. A failed reply
    // doesn't shorten the wait.
    this.sevenDayCD = GameTime.Now + Throttle.challenge;
    NetworkClient.DoGamePostAsync('task_seven_day_task', {}, ({ r, SevenDaysTask: record }) => {
      // A refusal leaves the held state as it is, and the callback doesn't run.
      if (r !== 0) return;
      // For the numbers a missing value or a 0 keeps what is held. The two lists below use `??`,
      // so an empty list does replace the old one.
      this.activityNum = record.activityNum || this.activityNum;
      this.day = record.day || this.day;
      this.startTime7 = record.startTime || this.startTime7;
      this.endTime7 = record.endTime || this.endTime7;
      this.taskList = record.taskList ?? this.taskList;
      this.activityList = record.activityList ?? this.activityList;
      redPoint.update24();
      callback?.();
    });
  }

  /** Fetches a running challenge for its badge, without holding back the screen's next fetch. */
  refreshSevenDays(): void {
    // Stops for a challenge that is over and also for one not fetched yet, as both answers are
    // falsy.
    if (!this.isSevenActivity()) return;
    this.sevenDayCD = 0;
    this.task_seven_day_task();
    // The call above has just set the deadline. Clearing it again lets the screen fetch at once
    // instead of waiting up to 60 seconds.
    this.sevenDayCD = 0;
  }

  task_pick_seven_day_task(taskId: Id, callback?: Done): void {
    postOnce('task_pick_seven_day_task', { taskId }, ({ items }) => {
      // Comes before the badge update, which would otherwise still count this task as claimable.
      this.setSevenTaskIsLq(taskId);
      showGains({ items });
      redPoint.update24();
      callback?.();
    });
  }

  task_pick_seven_day_activity(activityId: Id, callback?: Done): void {
    // Shared by success and by the refusal that says the tier is already claimed. Both bring the
    // held state in line with the server, and only the announcement differs. Other refusals change
    // nothing here.
    const claimed = (announce: Done) => {
      // Goes by the points held and isn't told `activityId`.
      this.markEligibleSevenActivityClaimed();
      announce();
      redPoint.update24();
      callback?.();
    };
    postOnce(
      'task_pick_seven_day_activity',
      { activityId },
      (reply) => claimed(() => showGains(reply)),
      (code) => {
        if (code === TierRefusal.claimed) claimed(() => TipsMgr.show('rewardsClaimed'));
      },
    );
  }

  /** Returns whether the challenge runs, or 0 if it hasn't been fetched yet. */
  isSevenActivity(): boolean | 0 {
    // A plain truth test treats 0 like false. Only a comparison with 0 tells an unfetched
    // challenge from one that is over.
    return this.endTime7 === 0 ? 0 : this.endTime7 > GameTime.Now;
  }

  getActivityTime(): string {
    return this.isSevenActivity() ? GameTime.GetResidueTime2(this.endTime7 - GameTime.Now) : NO_TIME;
  }

  /** The time left of the hundred event. */
  getActivit3Time(): string {
    const end = hundredEvent.record?.endTime ?? 0;
    // A missing or past end counts as 0 seconds left, not as a negative time.
    return GameTime.GetResidueTime4(Math.max(0, end - GameTime.Now));
  }

  getActivityday(): { total: number; current: number } {
    return { total: CHALLENGE_DAYS, current: this.day };
  }

  getActivityNum(): number {
    return this.activityNum;
  }

  getTasksByDay(day: number): SevenDaysTaskRow[] {
    // A day below 1 is read as day 1. Each row is copied, so the player's flags don't end up in
    // the table.
    return sevenDaysTaskConfig.GetDaysArrConfig(Math.max(1, day)).map((row) => ({
      ...row,
      isFinish: this.getSevenTaskIsWc(row._id),
      isPicked: this.getSevenTaskIsLq(row._id),
    }));
  }

  getSevenTaskWcCount(taskId: Id): number {
    return this.taskList[taskId]?.count ?? 0;
  }

  getSevenTaskIsWc(taskId: Id): boolean {
    return !!this.taskList[taskId]?.isFinish;
  }

  getSevenTaskIsLq(taskId: Id): boolean {
    return !!this.taskList[taskId]?.isPicked;
  }

  setSevenTaskIsLq(taskId: Id): void {
    // The points follow only if `markPicked` returns true. With 40 points held and a task worth
    // 10, the total becomes 50 without another fetch.
    if (!markPicked(this.taskList[taskId])) return;
    this.activityNum += sevenDaysTaskConfig.GetConfig(taskId)?.activityReward ?? 0;
  }

  markEligibleSevenActivityClaimed(): void {
    stampTiers(sevenDaysRewardConfig.GetArrConfig(), this.activityNum, this.activityList);
  }

  sevenShowRed(day: number): boolean {
    return this.claimableDays().includes(day);
  }

  /** The badge of the entry, which also leads to the hundred event. */
  sevenShowRedAll(): boolean {
    const tiers = waitingTiers(sevenDaysRewardConfig.GetArrConfig(), this.activityNum, this.activityList);
    const isWaiting = !!this.isSevenActivity() && (this.claimableDays().length > 0 || tiers.length > 0);
    // The hundred event counts even if the challenge is over or not fetched.
    return isWaiting || hundredEvent.hasReward;
  }

  private claimableDays(): number[] {
    // Without a running challenge no day has anything to claim, whatever the list still holds.
    if (!this.isSevenActivity()) return [];
    return Object.values(this.taskList)
      .filter((task) => task.taskDay <= this.day && isClaimable(task))
      .map(({ taskDay }) => taskDay);
  }

  // The weekly sign-in

  task_getSevenDaysSign(callback?: Done): void {
    if (this.sevenDaySignCD > GameTime.Now) {
      callback?.();
      return;
    }
    // A short wait of 5 seconds covers the request. Only a good reply extends it to 60 seconds
    // from then, so a failed fetch can soon be tried again.
    this.sevenDaySignCD = GameTime.Now + Throttle.signInRetry;
    NetworkClient.DoGamePostAsync('task_getSevenDaysSign', {}, (reply) => {
      if (reply.r !== 0) return;
      this.SevenDaysSign = reply.SevenDaysSign;
      this.sevenDaySignCD = GameTime.Now + Throttle.signIn;
      callback?.();
    });
  }

  /** `price` is what a missed day costs; the reward dialog shows the day's diamonds without it. */
  sendSevenDaysSign(id: Id, price = 0, callback?: Done, onRefused?: (code: number) => void): void {
    const onSigned = (reply: ReplyOf<'task_SevenDaysSign'>) => {
      this.SevenDaysSign = reply.SevenDaysSign;
      // Must come before `showGains`, so that the dialog takes the price into account.
      addBackDiamonds(price);
      showGains(reply);
      callback?.();
    };
    postOnce('task_SevenDaysSign', { id, price }, onSigned, onRefused);
  }

  /** Returns the day of the cycle, 1 to 7. A day begins with its first second. */
  getSevenSignDay(): number {
    // Counts down from 8 by the days left, rounded up. With exactly 7 days left it is 8 - 7 = 1,
    // with 6.5 days still 1, with exactly 6 days 2, and with half a day 7. The range holds while
    // the refresh is ahead by no more than seven days.
    return SIGN_IN_DAYS + 1 - Math.ceil((this.SevenDaysSign.reFreshTime - GameTime.Now) / DAY);
  }

  getSevenDaysSignNum(): number {
    // Counts the days whose `freeRewards` is set, not the number of entries.
    return Object.values(this.SevenDaysSign.SevenDaysSignList).filter((day) => day.freeRewards).length;
  }

  // The fourteen-day sign-in

  getFourteenSign(callback?: Done): void {
    if (this.fourteenSignCD > GameTime.Now) {
      callback?.();
      return;
    }
    this.fourteenSignCD = GameTime.Now + Throttle.fourteen;
    NetworkClient.DoGamePostAsync('task_getNewPlayerSignIn', {}, (reply) => {
      // The code is noted whatever it is, since a refusal closes the entry. For the same reason
      // the callback and the update of the left buttons follow a failure too, unlike in the other
      // fetches.
      this.noteFourteenSign(reply.r);
      if (reply.r === 0) this.FourteenSign = reply.NewPlayerSignIn;
      callback?.();
      Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
    });
  }

  sendFourteenSign(callback?: Done): void {
    postOnce(
      'task_NewPlayerSignIn',
      {},
      (reply) => {
        // A successful signing clears an earlier refusal, so the entry can show again.
        this.fourteenSignInState = 0;
        this.FourteenSign = reply.NewPlayerSignIn;
        showGains(reply);
        callback?.();
      },
      (code) => this.noteFourteenSign(code),
    );
  }

  /** A lost reply closes nothing. The sign-in is fetched again with the record. */
  private noteFourteenSign(code: number): void {
    if (code !== NO_REPLY) this.fourteenSignInState = code;
  }

  fourteenShowRed(): boolean {
    // With 9 logins and 7 signed days the badge shows, with 9 and 9 it doesn't. It stays off while
    // no sign-in is held.
    return !!this.FourteenSign && this.FourteenSign.loginNum > this.FourteenSign.signNum;
  }

  /**
   * Without a held sign-in the end counts as 0, so the entry stays closed until a fetch succeeds.
   */
  isFourteenSignEntryOpen(): boolean {
    return (
      hasPassed(systemConfigs.NewPlayerSignIn_open) &&
      this.fourteenSignInState === 0 &&
      (this.FourteenSign?.endTime ?? 0) > GameTime.Now
    );
  }

  getActivit2Time(): string {
    const end = this.FourteenSign?.endTime;
    // An end that has passed is formatted as 0 seconds. `NO_TIME` stands only for an end that is
    // missing or 0.
    return end ? GameTime.GetResidueTime2(Math.max(0, end - GameTime.Now)) : NO_TIME;
  }

  // The ad check-in

  sendGetXrhlInfo(callback?: Done): void {
    if (this.xrhlCd > GameTime.Now) {
      callback?.();
      return;
    }
    this.xrhlCd = GameTime.Now + Throttle.checkIn;
    NetworkClient.DoGamePostAsync('task_getNewplayerCheckIn', {}, (reply) => {
      if (reply.r !== 0) return;
      // A good reply without a record keeps the held one, and the callback still runs.
      this.NewplayerCheckIn = reply.NewplayerCheckIn ?? this.NewplayerCheckIn;
      callback?.();
    });
  }

  getXrhlOpen(): boolean {
    const { startTime, endTime } = this.NewplayerCheckIn;
    // Both comparisons are strict, so the check-in is closed in the very second of its start and
    // of its end.
    return startTime < GameTime.Now && endTime > GameTime.Now;
  }

  getXrhlRed(): boolean {
    const { cdTime, count } = this.NewplayerCheckIn;
    // Needs both a wait that is over and a `count` above 0. It doesn't test whether the check-in
    // is open.
    return cdTime < GameTime.Now && count > 0;
  }

  // Nothing calls the members below

  getSevenActivityIsLq(tierId: Id): boolean {
    return !!this.activityList[tierId];
  }

  setSevenActivityIsLq(tierId: Id): void {
    // Stores the time as the mark. `getSevenActivityIsLq` tests only whether the value is truthy,
    // so a missing tier or a 0 reads as unclaimed.
    this.activityList[tierId] = GameTime.Now;
  }
}
