import { ActivityMgr } from '#game/activity/ActivityMgr';
import { showGains } from '#game/city/rewards/showGains';
import { addressOf, RaceLists } from '#game/events/races/RaceLists';
import { ShopManager } from '#game/shop/ShopManager';
import { robotIdentity } from '#game/social/players/playerViews';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import type { ReplyOf } from '#main/net/contract';
import type { RaceRecord } from '#main/net/contracts/calendar';
import {
  type RacerRecord,
  RaceScope,
  type ServerRankRecord,
  type Standings,
} from '#main/net/contracts/races';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import type { RewardFields } from '#main/player/records';

const REFRESH_SECONDS = 10;
/** Tables give it as the end of a range without one. */
export const LAST_PAID_RANK = 99_999;
const UNRANKED: Standings<never> = { rank: 0, score: 0, ranks: [] };

/** Names a robot in the player's language. A player's empty fields fall back on the row's `defier` fields. */
function completed(racer: RacerRecord): RacerRecord {
  if (racer.isPlayer === false) return { ...racer, name: robotIdentity(racer.id).name };
  const { id, name, avatar, level, defierId, defierName, defierAvatar, defierLevel } = racer;
  return {
    ...racer,
    id: id || (defierId ?? id),
    name: name || (defierName ?? name),
    avatar: avatar || (defierAvatar ?? avatar),
    level: level || (defierLevel ?? level),
  };
}

/** The rank races: their standings, their rewards and their badges. */
export class TimeLimitActivityMgr extends RaceLists {
  /** The latest standings of the players and of the servers, by rank key. */
  readonly allRanks = {
    showRanks: {} as Record<string, Standings<RacerRecord>>,
    showQFRanks: {} as Record<string, Standings<ServerRankRecord>>,
  };
  maxHistoryAtk = 0;
  maxHistoryLevel = 0;
  /** When the list of events was last fetched. */
  isgetTimeLimitedData = 0;

  static get Instance(): TimeLimitActivityMgr {
    return ModuleBase.instanceOf(TimeLimitActivityMgr);
  }

  /** The lists share their records with `ActivityMgr`. */
  Init(): void {
    this.rebuild(Object.values(ActivityMgr.Instance.TimeLimitedData).flat());
  }

  isOpen(): boolean {
    return Object.keys(ActivityMgr.Instance.TimeLimitedData).length > 0;
  }

  playersOf(rankKey: string): Standings<RacerRecord> {
    return this.allRanks.showRanks[rankKey] ?? UNRANKED;
  }

  serversOf(rankKey: string): Standings<ServerRankRecord> {
    return this.allRanks.showQFRanks[rankKey] ?? UNRANKED;
  }

  raceOf(rankKey: string): RaceRecord | undefined {
    return this.GetDataByRankKey(rankKey, this.getRankServerType(rankKey));
  }

  /** Fetches a race's standings. The callback gets the players, or none after a failure. */
  getTimeLimitedRank(rankKey: string, callback: (ranks: RacerRecord[]) => void): void {
    NetworkClient.DoGamePostAsync(MsgNames.global_getTimeLimitRank, { rankKey }, (reply) => {
      if (reply.r !== 0) return callback([]);
      const ranks = reply.ranks.map(completed);
      this.maxHistoryAtk = reply.maxHistoryAtk || this.maxHistoryAtk;
      this.maxHistoryLevel = reply.maxHistoryLevel || this.maxHistoryLevel;
      this.allRanks.showRanks[rankKey] = { rank: reply.rank, score: reply.score, ranks };
      this.allRanks.showQFRanks[rankKey] = reply.servers ?? UNRANKED;
      callback(ranks);
    });
  }

  pickTimeLimitedReward(rankKey: string, list = 0, callback?: (items: RewardFields['items']) => void): void {
    const typ = this.GetDataByRankKey(rankKey, list)?.typ;
    if (!typ) return;
    postOnce(MsgNames.task_pickTimeLimitRankReward, { typ }, (reply) => {
      // The lists may have been fetched again meanwhile.
      const race = this.raceOf(rankKey);
      if (race) race.isPicked = GameTime.Now;
      showGains(reply);
      callback?.(reply.items);
    });
  }

  getRankInfo(accountId: string, sid: number, callback: (reply: ReplyOf<'global_rank_info'>) => void): void {
    NetworkClient.DoGamePostAsync(MsgNames.Global_Rank_Info, { accountId, sid }, (reply) => {
      if (reply.r === 0) callback(reply);
    });
  }

  /** Fetches the running events, throttled. After a failure the callback never runs. */
  getTimeLimitedData(callback: () => void): void {
    if (this.isgetTimeLimitedData && GameTime.Now - this.isgetTimeLimitedData < REFRESH_SECONDS) {
      callback();
      return;
    }
    NetworkClient.DoGamePostAsync(MsgNames.task_getCustomActivity, {}, (reply) => {
      if (reply.r !== 0) return;
      this.isgetTimeLimitedData = GameTime.Now;
      ActivityMgr.Instance.getData(reply.CustomActivity);
      callback();
    });
  }

  showItemPickRed(rankKey: string): boolean {
    return this.isPrizeWaiting(this.raceOf(rankKey), this.playersOf(rankKey).rank);
  }

  /** A server's prize is for those who raced for it. */
  showItemPickQFRed(rankKey: string): boolean {
    const race = this.GetDataByRankKey(rankKey, RaceScope.serverWide);
    return this.playersOf(rankKey).rank > 0 && this.isPrizeWaiting(race, this.serversOf(rankKey).rank);
  }

  showItemRed(rankKey: string, isServerWide = false): boolean {
    return isServerWide ? this.showItemPickQFRed(rankKey) : this.showItemPickRed(rankKey);
  }

  checkRed(list: number): boolean {
    return this.racesIn(list).some(({ rankKey }) => this.showItemRed(rankKey, list !== RaceScope.local));
  }

  showTimeLimitedRed(): boolean {
    return this.checkRed(RaceScope.local) || this.checkRed(RaceScope.serverWide);
  }

  private isPrizeWaiting(race: RaceRecord | undefined, rank: number): boolean {
    if (!race || race.isPicked || rank < 1 || rank > LAST_PAID_RANK) return false;
    return this.isTimeLimitedShowTime(...addressOf(race));
  }

  // Nothing calls the members below

  /** Whether the stage race's free pack is still in the main shop. */
  showTimelimltedShop(): boolean {
    return isUnsold('ATLR_501001');
  }

  /** The same for the power race. */
  showTimelimltedShop2(): boolean {
    return isUnsold('ATLR_502001');
  }
}

const isUnsold = (id: string) => (ShopManager.Instance.GetItemsaleById(id)?.count ?? 0) <= 0;
