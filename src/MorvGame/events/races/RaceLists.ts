/*
 * Sorts the race records into a local and a server-wide list, each grouped by activity type, and
 * answers questions about them. A subclass hands the records to rebuild, which replaces both lists
 * at once; until then they are empty. Lookups go either by a full RaceAddress, which pins down one
 * race, or by template id, which can match several editions. Time questions compare a record's
 * times with GameTime.Now, whereas listing relies on the status stored in the record, so the two
 * can disagree until new records come in.
 */
import { DailyManager } from '#game/activity/DailyManager';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { EventStatus, type RaceRecord } from '#main/net/contracts/calendar';
import { RaceScope, reachesTarget } from '#main/net/contracts/races';
import {
  activityTemplateConfig,
  shopNewConfig,
  timeLimitedRankTaskCycle,
  timeLimitedRankTaskReward,
} from '#main/tables/initConfig';

type Id = string | number;
type ByType = Record<number, RaceRecord[]>;

/** Names a race: its rank key, its activity type and its list. */
export type RaceAddress = [rankKey: string, type: number, list: number];

/**
 * Made to be spread into the methods that take an address, as in
 * isTimeLimitedTime(...addressOf(race)). The order must match RaceAddress.
 */
export const addressOf = (race: RaceRecord): RaceAddress => [
  race.rankKey,
  race.activityType,
  race.serverType,
];

/**
 * Doubles as a signal: activityRankMainCmpt compares the countdown with this text to notice that a
 * race is over.
 */
export const NO_TIME_LEFT = '00:00:00';

const isListed = ({ status }: RaceRecord) => status === EventStatus.running || status === EventStatus.showing;

/** The races, their times and their rush tasks. A `list` of 1 is the local races, any other the server-wide ones. */
export abstract class RaceLists extends DailyManager {
  TimeLimitedData1: ByType = {};
  TimeLimitedData2: ByType = {};
  /** When each activity type's sale in the main shop ends. */
  giftItemEndTime: Record<number, { time: number }> = {};

  /**
   * Records are stored by reference, so a change made through these lists is seen by whoever else
   * holds the record.
   */
  protected rebuild(races: readonly RaceRecord[]): void {
    this.TimeLimitedData1 = {};
    this.TimeLimitedData2 = {};
    this.giftItemEndTime = {};
    for (const race of races) {
      const { activityType: type, serverType, finish } = race;
      const list = this.listOf(serverType);
      // Comes before the status check, so a type whose races are all unlisted still has an empty
      // array.
      list[type] ??= [];
      if (!isListed(race)) continue;
      list[type].push(race);
      // The latest finish wins, across both lists. Two races of one type finishing at 1000 and
      // 1500 give max(1000, 0) and then max(1500, 1000), so 1500 in either order.
      this.giftItemEndTime[type] = { time: Math.max(finish, this.showGiftItemEndTime(type)) };
    }
  }

  /**
   * A running race stays whatever its showTime; another listed one stays up to and including its
   * showTime.
   */
  getDataTimeLimit(list: number): RaceRecord[] {
    return this.racesIn(list).filter(
      ({ status, showTime }) => status === EventStatus.running || GameTime.Now <= showTime,
    );
  }

  isOpenXs(): boolean {
    return this.racesIn(RaceScope.local).length > 0;
  }

  isOpenKf(): boolean {
    return this.racesIn(RaceScope.serverWide).length > 0;
  }

  /**
   * A key found in neither list is reported as server-wide, so this does not prove that the race
   * exists.
   */
  getRankServerType(rankKey: string): number {
    return this.GetDataByRankKey(rankKey, RaceScope.local) ? RaceScope.local : RaceScope.serverWide;
  }

  GetDataByRankKey(rankKey: string, list: number): RaceRecord | undefined {
    return this.racesIn(list).find((race) => race.rankKey === rankKey);
  }

  getTimeLimitedStartTime(...address: RaceAddress): number {
    return this.raceAt(address)?.start ?? 0;
  }

  getTimeLimitedFinishTime(...address: RaceAddress): number {
    return this.raceAt(address)?.finish ?? 0;
  }

  /**
   * The start counts as running and the finish does not, so this and isTimeLimitedShowTime are
   * never both true. With start 100, finish 200 and showTime 300, the race runs at 199, shows
   * results from 200 to 299 and does neither at 300.
   */
  isTimeLimitedTime(...address: RaceAddress): boolean {
    const race = this.raceAt(address);
    return !!race && race.start <= GameTime.Now && GameTime.Now < race.finish;
  }

  /** Whether the race shows its results, which is when its rewards are claimed. */
  isTimeLimitedShowTime(...address: RaceAddress): boolean {
    const race = this.raceAt(address);
    return !!race && race.finish <= GameTime.Now && GameTime.Now < race.showTime;
  }

  /** The countdown to the finish, in seconds only on the last day. */
  TimeLimitedDJS(...address: RaceAddress): string {
    const left = this.getTimeLimitedFinishTime(...address) - GameTime.Now;
    // An unknown race has finish 0, which makes the rest negative, so it reads as over.
    return left > 0 ? GameTime.GetResidueTime4(left, left < DAY) : NO_TIME_LEFT;
  }

  checkTimeLimitedTaskData(templateId: Id, cycle: number): boolean {
    return this.getTimeLimitedTaskData(templateId, cycle).taskArr.length > 0;
  }

  getTimeLimitedTaskData(templateId: Id, cycle: number) {
    return {
      cycleData: timeLimitedRankTaskCycle.GetCycleConfig(templateId, cycle),
      taskArr: timeLimitedRankTaskReward.GetCycleArrConfig(templateId, cycle),
    };
  }

  getTimeLimitedTaskCycleMax(templateId: Id): number {
    // The 1 is the lowest answer and also covers a template without cycles, where Math.max would
    // otherwise return -Infinity.
    return Math.max(
      1,
      ...timeLimitedRankTaskCycle.GetTemplateIdConfig(templateId).map((row) => row.taskCycle),
    );
  }

  getTimeLimitedTaskFinishCount(templateId: Id, cycle: number, score: number): number {
    const { taskArr } = this.getTimeLimitedTaskData(templateId, cycle);
    return taskArr.filter(({ taskCondition }) => reachesTarget(score, taskCondition)).length;
  }

  checkTimeLimitedTaskIsPicked(
    taskId: Id,
    cycle: number,
    templateId: Id,
    type: number,
    list: number,
  ): boolean {
    // Reads the first edition only, which suffices because updateTimeLimitedTaskPickedStatus marks
    // all of them.
    return !!this.editions(templateId, type, list)[0]?.taskList[cycle]?.[taskId]?.isPicked;
  }

  updateTimeLimitedTaskPickedStatus(
    taskId: Id,
    cycle: number,
    templateId: Id,
    type: number,
    list: number,
  ): void {
    for (const { taskList } of this.editions(templateId, type, list)) {
      // Copies the cycle's entries so that its other tasks keep their state; a cycle without
      // entries starts from nothing.
      taskList[cycle] = { ...taskList[cycle], [taskId]: { isPicked: 1 } };
    }
  }

  /** Returns the `typ` that requests name the race by, or 0. */
  getTimeLimitedTaskMsgData(templateId: Id, type: number, list: number): string | 0 {
    return this.editions(templateId, type, list)[0]?.typ ?? 0;
  }

  checkTimeLimitedRewardData(type: number, templateId: Id): boolean {
    return this.getTimeLimitedRewardData(type, templateId).length > 0;
  }

  /** The rush gifts. */
  getTimeLimitedRewardData(type: number, templateId: Id) {
    return shopNewConfig.GetTypeArrConfigWithId(type, templateId);
  }

  /**
   * Reading adds an entry of 0 for a type that has none, which rebuild relies on for the first
   * race of a type.
   */
  showGiftItemEndTime(type: number): number {
    this.giftItemEndTime[type] ??= { time: 0 };
    return this.giftItemEndTime[type].time;
  }

  /** In ascending activity type. */
  protected racesIn(list: number): RaceRecord[] {
    return Object.values(this.listOf(list)).flat();
  }

  private listOf(list: number): ByType {
    return list === RaceScope.local ? this.TimeLimitedData1 : this.TimeLimitedData2;
  }

  /**
   * All three parts must fit: a right key under the wrong type or list finds nothing, and the time
   * getters then answer 0.
   */
  private raceAt([rankKey, type, list]: RaceAddress): RaceRecord | undefined {
    return this.listOf(list)[type]?.find((race) => race.rankKey === rankKey);
  }

  private editions(templateId: Id, type: number, list: number): RaceRecord[] {
    // Template ids may come as strings while activityId is a number, hence the conversion. An id
    // that is not numeric becomes NaN and matches nothing.
    return this.listOf(list)[type]?.filter(({ activityId }) => activityId === Number(templateId)) ?? [];
  }

  // Nothing calls the members below

  getTimeLimitedId(templateId: Id, type: number, list: number): string | null {
    return this.editions(templateId, type, list)[0]?.rankKey ?? null;
  }

  GetNameByRankKey(rankKey: string): string {
    return activityTemplateConfig.GetConfig(rankKey.split('-')[1])?.name ?? '';
  }

  getTimeLimitedShowTime(...address: RaceAddress): number {
    return this.raceAt(address)?.showTime ?? 0;
  }
}
