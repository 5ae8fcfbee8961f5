/*
 * Gives access to one BaseRecord with the player's cards, counters, activities, tactics, avatars
 * and other progress. Plain getters and setters come from BASE_ACCESSORS, and the methods written
 * out here are those that calculate, supply a fallback, convert a text of bits or emit an event.
 * Values that run with time are stored as they stood at login and brought up to date on reading.
 * Several tables may be absent, and the methods that need them create them first.
 */
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { always } from '#main/core/older/always';
import { serverSeconds } from '#main/core/older/common/templateClock';
import { fixStringToChar64, reverseStr } from '#main/core/older/common/values';
import { UIFunctions } from '#main/core/older/UIFunctions';
import { DAY } from '#main/core/time/seconds';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import init2 from '#main/legacy/template/hub/init2';
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';
import {
  ACTIVITY_TASK,
  type Activity,
  type ActivityTask,
  BASE_ACCESSORS,
  BaseRecord,
} from '#main/legacy/template/stores/player/BaseRecord';
import { replaceOrAppend } from '#main/legacy/template/stores/replaceOrAppend';
import { sendMessage } from '#main/net/sendMessage';

/**
 * A month counts as 30 days whatever the calendar says, so a quarter card gets 90.
 */
const MONTH = 30 * DAY;
/**
 * The number of goals that calHasRed looks through.
 */
const ACTIVITY_BITS = 64;
const EGGS = 10;
/**
 * The status that setSerialPayGetReward stores for a reward.
 */
const TAKEN = 2;

class Fields {
  readonly m_base = new BaseRecord();
}

/** The player's data in the older template. */
export default class BaseData extends withAnswers(
  withAccessors(Fields, (store) => store.m_base, BASE_ACCESSORS),
  [
    nothing,
    'init updateLoginTime setLevel InitTactics UpdateTactics UpdateTacticsAchieve initAvatarInfo',
    'initSelfGuildInfo setOnlineBonusTime setVecActivityByData initActivityIds initPoster setBuyBackInfo',
    'setBuyBackInfoByType setInsuranceTimeByType getInsuranceTimeByType setReuseActivityData',
    'setDailySinglePayInfo setDailySinglePayTask setPassKillPower setLeadTeamPower updatePower',
    'setSkillDataVec calculateLocalSkill updateSkillData',
  ],
  [always(99), 'getLevelMax'],
  [always(false), 'getResuseActivityRed'],
  [(): [string, number] => ['', 5], 'utilGetAvatarIconRes'],
) {
  getMainID(): never {
    throw new Error('Method not implemented.');
  }

  // Times and cards

  getOnlineBonusTime(): number {
    // The stored time is the value at login, and the seconds since then are added. With 120
    // stored, a login at 1000 and a clock at 1060, the result is 180.
    return this.m_base.m_iOnlineBonusTime + serverSeconds() - this.m_base.m_loginTime;
  }

  getTimeTreasureTimestamp(): number {
    // Grows from the login value in the same way as the online bonus time.
    return this.m_base.m_iTimeTreasureTimestamp + serverSeconds() - this.m_base.m_loginTime;
  }

  addMonthCardOpenTime(): void {
    this.m_base.m_iMonthCardOpenTime = extended(this.m_base.m_iMonthCardOpenTime, MONTH);
  }

  addQuarterCardOpenTime(): void {
    this.m_base.m_iQuarterCardOpenTime = extended(this.m_base.m_iQuarterCardOpenTime, 3 * MONTH);
  }

  /** The month card becomes a silver card. */
  addSilverMonthCardOpenTime(): void {
    // The month card's time replaces the silver one and isn't added to it. It must be copied
    // before the next line clears it.
    this.m_base.m_iSilverMonthCardOpenTime = this.m_base.m_iMonthCardOpenTime;
    this.m_base.m_iMonthCardOpenTime = 0;
  }

  /** The silver card becomes a gold card. */
  addGoldMonthCardOpenTime(): void {
    this.m_base.m_iGoldMonthCardOpenTime = this.m_base.m_iSilverMonthCardOpenTime;
    this.m_base.m_iSilverMonthCardOpenTime = 0;
  }

  // Counters

  addRedemptionRoad(count: number): void {
    this.m_base.m_iRedemptionRoad += count;
  }

  addPassKillResetNum(count: number): void {
    this.m_base.m_iPassKillResetNums += count;
  }

  addDailyDeposit(amount: number): void {
    this.m_base.m_iDailyDeposit += amount;
  }

  addDailyDepositBonus(amount: number): void {
    this.m_base.m_iDailyDepositBonus += amount;
  }

  getTurnCardCount(half = false): number {
    const { m_iTurnCardCount } = this.m_base;
    // Half of an odd count is rounded down, so 7 gives 3.
    return half ? Math.floor(m_iTurnCardCount / 2) : m_iTurnCardCount;
  }

  getPayType(): number {
    // A pay type of 0, the starting value, is reported as 1.
    return this.m_base.m_iPayType || 1;
  }

  getBuyBackInfoByType(type: number) {
    return {
      m_iBackType: type,
      m_iUseBackCount: 0,
      m_iBuyBackCount: 0,
      m_iLeftUseCount: 0,
      m_iLeftBuyCount: 0,
    };
  }

  setScoreLevelData(index: number, count: number, ischallenge: boolean): void {
    this.m_base.scoreLevelData = { index, count, ischallenge };
  }

  setsilkbagInfo(info: unknown): void {
    console.log('setsilkbagInfo  restTime', info);
    this.m_base.m_silkbagInfo = info;
  }

  // Texts of bits. Bit 0 is the last character.

  setUnlimitLevelPhaseBonus(bits: number | string): void {
    this.m_base.m_strUnlimitLevelPhaseBonus = fixStringToChar64(bits);
  }

  setUnlimitLevelHistoryPhaseBonus(bits: number | string): void {
    this.m_base.m_strUnlimitLevelHistoryPhaseBonus = fixStringToChar64(bits);
  }

  setFightPowerRankStageBitmap(bits: number | string): void {
    this.m_base.m_strFightPowerRankStageBitmap = fixStringToChar64(bits);
  }

  setm_str7DayAwardBitmap(bits: string): void {
    // Kept in reverse order, so the text "110" is stored as "011" and the getter returns it that
    // way.
    this.m_base.m_str7DayAwardBitmap = reverseStr(bits);
  }

  getTalentScoreBoxStatusByIndex(index: number): number {
    return bitAt(this.m_base.m_sTalentScoreBoxReward, index);
  }

  getActivityRevelryScore(): number {
    // The fallback covers a score that was set to undefined.
    return this.m_base.m_iActivityRevelryScore || 0;
  }

  getActivityRevelryStatusByIndex(group: number, index: number): number {
    // A group without a text is read as an empty one, so bitAt still gets a string.
    return bitAt(this.m_base.m_aActivityRevelryStatus[group] ?? '', index);
  }

  // Activities

  refreshAllActivity(callback?: () => void): void {
    sendMessage([], protocol_id.GET_ALL_ACTIVE_INFO, (body) => {
      // The answer goes to the Base of the shared init2 instance, not to the object that sent the
      // request. The callback runs after that.
      init2.getInstance().Base.setVecActivity(body as [Block]);
      callback?.();
    });
  }

  /**
   * An undefined list counts as empty. The default doesn't cover null.
   */
  setVecActivity([activities = []]: readonly [Block?]): void {
    for (const activity of activities) this.setVecActivityByData(activity);
  }

  findActivityInfo(id: number): Activity | undefined {
    return this.m_base.m_vecActivityInfo[id];
  }

  isComplete({ m_strActiveBitmap, m_strCompleteBitmap }: Activity, _id: number, index: number): boolean {
    // The position is counted from the length of the active text, so both texts must be equally
    // long. With 64 characters, index 0 is character 63 and index 63 is character 0.
    return m_strCompleteBitmap[m_strActiveBitmap.length - index - 1] === '1';
  }

  isGet({ m_strActiveBitmap }: Activity, _id: number, index: number): boolean {
    // An index past the start of the text finds no character and counts as not taken.
    return m_strActiveBitmap[m_strActiveBitmap.length - index - 1] === '1';
  }

  /** Whether a completed goal's reward is waiting. */
  calHasRed(activity: Activity): boolean {
    const { m_iActiveID: id } = activity;
    // Tries indexes 0 to 63 and stops at the first goal that is complete but not taken. Shorter
    // texts do no harm, because their surplus indexes never count as complete.
    return Array.from({ length: ACTIVITY_BITS }).some(
      (_, i) => this.isComplete(activity, id, i) && !this.isGet(activity, id, i),
    );
  }

  getCurrentActivityByType(type: number): unknown {
    return this.m_base.m_aCurrentActivities[type];
  }

  setCurrentActivityByType(type: number, activity: unknown): void {
    this.m_base.m_aCurrentActivities[type] = activity;
  }

  clearCurrentActivity(): void {
    // Assigns a new object, so one obtained earlier keeps its old entries.
    this.m_base.m_aCurrentActivities = {};
  }

  setActivityTasksData(entries: readonly Block[]): void {
    this.m_base.m_aActivityTasksData = entries.map((entry) => recordOf(ACTIVITY_TASK, entry));
  }

  setActivityTasksDataSingle(entry: Block): void {
    const task = recordOf(ACTIVITY_TASK, entry);
    // A task is identified by activity type and task id together, since the test ignores the
    // activity id.
    replaceOrAppend(this.m_base.m_aActivityTasksData, task, isTask(task.m_iActivityType, task.m_iTaskID));
  }

  getActivityTasksDataByID(type: number, taskId: number): ActivityTask | null {
    // A task that isn't found gives null, not the undefined of find.
    return this.m_base.m_aActivityTasksData.find(isTask(type, taskId)) ?? null;
  }

  // Tactics and guild skills

  SetUseTactices([tactic]: readonly number[]): void {
    // Takes the first element of the list as the tactic in use.
    this.m_base.m_iEableTactics = tactic;
  }

  GetTactics(id: number): unknown {
    const { m_dictTactics } = this.m_base;
    // Null means that there is no table at all. An id missing from an existing table gives
    // undefined.
    return m_dictTactics ? m_dictTactics[id] : null;
  }

  GetTacticsAchieve(id: number): unknown {
    // Creates the table when it is absent, so reading can change the record.
    this.m_base.m_dictTacticsAchieve ??= {};
    return this.m_base.m_dictTacticsAchieve[id];
  }

  setGuildSkillLevel(id: number, level: number): void {
    this.m_base.m_aiSkillLevel[id] = level;
  }

  // Avatars and fashions

  setAvatarIcon(id: string): void {
    this.m_base.m_iAvatarIconID = id;
    // Emitted after the id is stored, and also when the same icon is set again.
    EventDispatcher.emit('avata_changed');
  }

  syncAvatarInfo([icons = [], borders = []]: readonly number[][]): void {
    // The lists are kept as passed in, not copied, so addAvatarBorder extends the caller's border
    // list.
    this.m_base.m_stAvatarIconIDList = icons;
    this.m_base.m_stAvatarBorderIDList = borders;
  }

  /** Borders are looked up from position 1. A new one leaves a gap before it. */
  addAvatarBorder(id: number): void {
    const borders = this.m_base.m_stAvatarBorderIDList;
    // With three elements at positions 0 to 2, the new id goes to position 4 and the length
    // becomes 5. In an empty list it goes to position 1, where getAvatarBorderExist can find it.
    borders[borders.length + 1] = id;
  }

  getAvatarBorderExist(id: number): 0 | 1 {
    // The search starts at position 1, so an id at position 0 is reported as 0.
    return this.m_base.m_stAvatarBorderIDList.includes(id, 1) ? 1 : 0;
  }

  /** Element 0 of an entry is the fashion's id. */
  setFashionInfoSingle(entry: Block): void {
    replaceOrAppend(this.m_base.m_aFashionInfo, entry, ([id]) => id === entry[0]);
  }

  // What was visited, dug, opened and taken

  checkSystemVisited(id: number): boolean {
    this.m_base.m_aSystemVisited ??= [];
    return this.m_base.m_aSystemVisited.includes(id);
  }

  addSystemVisited(id: number): void {
    this.m_base.m_aSystemVisited ??= [];
    // Repeated ids are added again, which doesn't alter the answer of checkSystemVisited.
    this.m_base.m_aSystemVisited.push(id);
  }

  setTimeTreasureDigStatusByIndex(index: number, status: number): void {
    this.m_base.m_aTimeTreasureDigStatus[index] = status;
  }

  setSerialPayGetReward(index: number): void {
    this.m_base.m_aSerialPayStatus ??= {};
    this.m_base.m_aSerialPayStatus[index] = TAKEN;
  }

  getRedBagStatus(index: number): number {
    // An index without a stored status counts as 0.
    return this.m_base.m_aRedBagList[index] ?? 0;
  }

  setRedBagList(index: number, status: number): void {
    this.m_base.m_aRedBagList[index] = status;
  }

  RefreshEggInfo(): void {
    // The callback makes a separate object for each of the ten slots, so no two eggs share a
    // record.
    this.m_base.m_arrGoldEgg = Array.from({ length: EGGS }, () => ({ m_iType: 0, m_iID: 0, m_iNum: 0 }));
  }

  SetAEggInfo(slot: number, type: number, id: number, num: number): void {
    this.m_base.m_arrGoldEgg[slot] = { m_iType: type, m_iID: id, m_iNum: num };
  }

  SetAllEggInfo(slot: number, type: number, id: number, num: number): void {
    // Fills one slot, exactly as SetAEggInfo does.
    this.SetAEggInfo(slot, type, id, num);
  }
}

/** Extends a card. One that has expired opens now. */
function extended(openTime: number, duration: number): number {
  // For a card opened at 100 with a duration of 50, the result is 150 when the clock shows 120,
  // but 400 when it shows 400.
  return Math.max(openTime + duration, serverSeconds());
}

function bitAt(bits: string, index: number): number {
  return UIFunctions.getInstance().getBitMapStatusByIndex(bits, index);
}

/**
 * Builds the test that both the replacement and the lookup of tasks use, so they agree on what
 * makes two tasks the same.
 */
function isTask(type: number, id: number): (task: ActivityTask) => boolean {
  return ({ m_iActivityType, m_iTaskID }) => m_iActivityType === type && m_iTaskID === id;
}
