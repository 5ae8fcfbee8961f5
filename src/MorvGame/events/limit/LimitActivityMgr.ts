/*
 * Keeps the state of the limited events and answers which are open, what is claimed or sold out
 * and which ranks a reward covers. The maps live in the player's record, and
 * `getLimitActivityInfo` replaces the challenge and shop maps from the server. Claims and diamond
 * purchases go to the server first; the local entry is changed only in the reply, before the
 * callback, so that a row redrawn there reads the new state.
 */
import { DailyManager } from '#game/activity/DailyManager';
import { hasClaimable } from '#game/activity/tasks/taskStates';
import { showGains } from '#game/city/rewards/showGains';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { Championship, LimitActivity, LimitPack, LimitTask } from '#main/net/contracts/limitEvents';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { inTasks } from '#main/player/inRecord';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { Keyed, RewardFields } from '#main/player/records';
import { limitRankTypeConfig, limitTimeShopConfig, systemConfigs } from '#main/tables/initConfig';

type OnItems = (items: RewardFields['items']) => void;

interface RewardTable {
  GetConfig(id: string): { limit?: number } | null | undefined;
}

/**
 * The end is exclusive: with start 100 and finish 200 it holds at 100 and no longer at 200.
 * `extra` moves the end only, so 50 makes it hold until just before 250.
 */
const isOn = ({ start, finish }: { start: number; finish: number }, extra = 0) =>
  start <= GameTime.Now && GameTime.Now < finish + extra;

/** The limited challenge, the limited shop and the skill championship. Its maps are shared with the rows. */
export class LimitActivityMgr extends DailyManager {
  @inTasks('LimitTimeChallenge', {}) limitTimeChallengeAll: Keyed<LimitActivity<LimitTask>>;
  @inTasks('LimitTimeShop', {}) limitTimeShopAll: Keyed<LimitActivity<LimitPack>>;
  @inTasks('LimitRankType', {}) limitRankType: Keyed<Championship>;

  static get Instance(): LimitActivityMgr {
    return ModuleBase.instanceOf(LimitActivityMgr);
  }

  /** The first championship that runs or shows its standings. */
  get shownChampionship(): Championship | undefined {
    // Entries without an id are skipped. A missing table row gives undefined, which turns into the
    // default `extra` of 0, so that championship is shown only until its finish.
    return Object.values(this.limitRankType).find(
      (entry) => entry.id && isOn(entry, limitRankTypeConfig.GetConfig(entry.id)?.displayTime),
    );
  }

  /** All that it holds is in the player's record. */
  Init(): void {}

  /** Whether a task is claimed. */
  getlimitTimeChallengeIsLq(key: string, taskId: string): boolean {
    return !!this.taskOf(key, taskId)?.isPicked;
  }

  /** Whether a task is finished. */
  getlimitTimeChallengeIsWc(key: string, taskId: string): boolean {
    return !!this.taskOf(key, taskId)?.isFinish;
  }

  /** Whether a pack is sold out. */
  getlimitTimeShopIsLq(key: string, packId: string): boolean {
    const pack = this.packOf(key, packId);
    // For a pack without a table row, `Number` turns undefined into NaN and the comparison is
    // false: not sold out.
    return !!pack && pack.count >= Number(limitTimeShopConfig.GetConfig(packId)?.shopTimes);
  }

  limitTimeChallenge_open(): boolean {
    return Object.values(this.limitTimeChallengeAll).some((activity) => isOn(activity));
  }

  limitTimeShop_open(): boolean {
    return Object.values(this.limitTimeShopAll).some((activity) => isOn(activity));
  }

  limitZhengBaBtnShow(): boolean {
    return !!this.shownChampionship;
  }

  limitBtnShow(): boolean {
    if (!hasPassed(systemConfigs.LimitedTimeActivities_Unlock ?? 0)) return false;
    return this.limitTimeShop_open() || this.limitTimeChallenge_open() || this.limitZhengBaBtnShow();
  }

  hasClaimableTask(): boolean {
    const challenges = Object.values(this.limitTimeChallengeAll);
    return this.limitTimeChallenge_open() && challenges.some(({ taskList }) => hasClaimable(taskList));
  }

  /** Returns the range of ranks of a reward row. Each row's `limit` is the last rank that it covers. */
  paiRankText(table: RewardTable, rows: readonly { _id: string }[], index: number): string {
    // Ranges follow from neighbouring limits, so `rows` must be in ascending order. Limits 1, 3
    // and 10 give No.1, No.2 - 3 and No.4 - 10. A row without a limit, or with 0, gets the `cyj`
    // text instead.
    const limitAt = (at: number) => Number(table.GetConfig(rows[at]._id)?.limit ?? 0);
    const last = limitAt(index);
    if (!last) return lang.format('cyj');
    const first = index === 0 ? last : limitAt(index - 1) + 1;
    return first < last ? `No.${first} - ${last}` : `No.${last}`;
  }

  getLimitActivityInfo(callback: () => void): void {
    NetworkClient.DoGamePostAsync(MsgNames.task_get_activity_list, {}, (reply) => {
      // On an error code the callback isn't run, so a caller can't count on it to end a wait.
      if (reply.r !== 0) return;
      const { LimitTimeChallenge, LimitTimeShop } = reply.activity_list;
      // A map that the reply leaves out keeps its old content.
      this.limitTimeChallengeAll = LimitTimeChallenge ?? this.limitTimeChallengeAll;
      this.limitTimeShopAll = LimitTimeShop ?? this.limitTimeShopAll;
      callback();
    });
  }

  pickLimitTask(key: string, taskId: string, callback?: OnItems): void {
    postOnce(MsgNames.task_pick_limit_time_task, { id: key, taskId }, (reply) => {
      // Looked up in the reply, not at the tap, so that the flag lands in the map held now, even
      // if it was replaced in between.
      const task = this.taskOf(key, taskId);
      if (task) task.isPicked = true;
      showGains(reply);
      callback?.(reply.items);
    });
  }

  buyLimitShopTask(key: string, packId: string, callback?: OnItems): void {
    postOnce(MsgNames.task_buy_limit_shop, { id: key, taskId: packId }, (reply) => {
      this.countPurchase(key, packId);
      showGains(reply);
      callback?.(reply.items);
    });
  }

  /**
   * Adds one purchase locally. Diamond purchases come here from `buyLimitShopTask`, paid orders
   * through `orderBookings`; an unknown key or pack is ignored.
   */
  countPurchase(key: string, packId: string): void {
    const pack = this.packOf(key, packId);
    if (pack) pack.count++;
  }

  private taskOf(key: string, taskId: string): LimitTask | undefined {
    return this.limitTimeChallengeAll[key]?.taskList[taskId];
  }

  private packOf(key: string, packId: string): LimitPack | undefined {
    return this.limitTimeShopAll[key]?.taskList[packId];
  }

  // Nothing calls the members below

  /** Whether a championship is still being fought. */
  limitZhengBaBtnNoZhanshi(): boolean {
    return Object.values(this.limitRankType).some((entry) => entry.id && isOn(entry));
  }

  limitZhengBaTypeById(id: string | number): Championship | null {
    // The comparison is strict, so `String` is needed for a numeric id to match.
    return Object.values(this.limitRankType).find((entry) => entry.id === String(id)) ?? null;
  }
}
