import { Combat } from '#game/battle/Combat';
import { deliverResult } from '#game/battle/deliverResult';
import { showGains } from '#game/city/rewards/showGains';
import { MorvCombatModel } from '#game/modes/morv/battle/MorvCombatModel';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { getPhatomPickReward } from '#game/modes/phantom/phantomState';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { DataOf, ReplyOf } from '#main/net/contract';
import { DECK_REFUSED, type MorvRecord, type MorvSeason, type MorvSeasons } from '#main/net/contracts/morv';
import { gameRequest } from '#main/net/http/gameRequest';
import { NO_REPLY } from '#main/net/http/noReply';
import { PostQueue } from '#main/net/http/PostQueue';
import { LOGGED_OUT } from '#main/net/http/replyCodes';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { inTasks } from '#main/player/inRecord';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { RewardFields } from '#main/player/records';
import { limitRankDamageRewardConfig, systemConfigs } from '#main/tables/initConfig';

export enum MorvWrite {
  Deck = 0,
  Start = 1,
  /** A new boss has arrived. */
  Boss = 2,
  End = 3,
}

type Write = DataOf<'task_limitRankWrite'>;

const HttpMorvResult = gameRequest(MsgNames.task_limitRankWrite, (write: Write) => write, {
  refuse: (code) => code !== LOGGED_OUT,
});

/** The seasons of the Morv challenge, and everything that the challenge tells the server. */
export class MorvMgr extends ModuleBase {
  @inTasks('LimitRankingType', {}) LimitRankingList: MorvSeasons;
  /** The id of the player's record in the current season. */
  uid = '';

  static get Instance(): MorvMgr {
    return ModuleBase.instanceOf(MorvMgr);
  }

  Init(): void {
    this.adopt(this.LimitRankingList);
  }

  /** The running season or, if there is none, the ended one. */
  get limitRankingNow(): MorvSeason | undefined {
    const now = GameTime.Now;
    return this.seasons.find(({ start, finish }) => start < now && now < finish) ?? this.limitRankingLast;
  }

  get limitRankingLast(): MorvSeason | undefined {
    return this.seasons.find(({ finish }) => finish < GameTime.Now);
  }

  /** The player's record in `limitRankingNow`. */
  get record(): MorvRecord | undefined {
    return this.limitRankingNow?.activityRecord;
  }

  checkOpen(): boolean {
    return hasPassed(systemConfigs.LimitRanking_Open) && !!this.limitRankingNow;
  }

  /** Whether a level reward waits to be claimed. */
  checkRed(): boolean {
    return this.dueLevels.length > 0;
  }

  /** The callback runs only if the server accepts. */
  morvWrite(kind: MorvWrite, callback?: () => void): void {
    const done = () => {
      Dispatcher.dispatch(EventNames.Morv_UPDATE);
      callback?.();
    };
    if (kind === MorvWrite.Deck) this.saveDeck(done);
    else if (kind === MorvWrite.Start)
      this.write({ uid: this.uid, limitData: { maxLevel: 0 } }, done, this.onRefused);
    else if (kind === MorvWrite.Boss) this.report(done);
    else this.settle(done);
  }

  /** Claims every level reward that has been reached. */
  sendPickReward(callback?: () => void): void {
    postOnce(MsgNames.task_limitRankPickReward, {}, (reply) => {
      const { record } = this;
      if (record) for (const level of this.dueLevels) record.pickList = { ...record.pickList, [level]: 1 };
      this.showLevelBoxAward(reply);
      Dispatcher.dispatch(EventNames.Morv_UPDATE2);
      callback?.();
    });
  }

  showLevelBoxAward(reply: RewardFields): void {
    showGains(reply);
  }

  getInfo(callback?: () => void): void {
    NetworkClient.DoGamePostAsync(MsgNames.task_getLimitRank, {}, ({ r, LimitRankingList }) => {
      if (r !== 0) return;
      this.adopt(LimitRankingList);
      Dispatcher.dispatch(EventNames.Morv_UPDATE);
      callback?.();
    });
  }

  private get seasons(): MorvSeason[] {
    return Object.values(this.LimitRankingList);
  }

  /** The levels whose rewards have been reached and not claimed. */
  private get dueLevels(): number[] {
    const { maxLevel = 0, pickList = {} } = this.record ?? {};
    const levels = limitRankDamageRewardConfig.GetArrConfig().map(({ _id }) => Number(_id));
    return levels.filter((level) => level <= maxLevel && !pickList[level]);
  }

  private adopt(seasons: MorvSeasons): void {
    this.LimitRankingList = seasons;
    const { uid = '', cardList } = this.record ?? {};
    this.uid = uid;
    // An empty deck may arrive as an empty object.
    SkillSelectMgr.Instance.skillsServer = Array.isArray(cardList) ? cardList : [];
  }

  private saveDeck(done: () => void): void {
    const decks = SkillSelectMgr.Instance;
    const cardList = [...decks.getQueue()];
    const onSaved = () => {
      decks.skillsServer = cardList;
      done();
    };
    this.write({ uid: this.uid, limitData: { cardList } }, onSaved, this.onRefused);
  }

  /**
   * Drops the report while another is on its way, or on a slow line the result would wait behind them all. The next
   * one, or the result, includes it.
   */
  private report(done: () => void): void {
    if (!PostQueue.holds(MsgNames.task_limitRankWrite)) this.write(progress(), done);
  }

  /** A repeated tap is dropped while its first post is on the way. */
  private write(write: Write, onWritten: () => void, onRefused?: (code: number) => void): void {
    if (NetworkClient.isPosting(MsgNames.task_limitRankWrite, write)) return;
    NetworkClient.DoGamePostAsync(MsgNames.task_limitRankWrite, write, (reply) => {
      if (reply.r !== 0) {
        onRefused?.(reply.r);
        return;
      }
      // A battle may belong to a season that has ended since.
      if (write.uid === this.uid) this.uid = reply.uid;
      onWritten();
    });
  }

  /** The usual reason for a refusal is a new season, so the seasons are fetched again. */
  private readonly onRefused = (code: number): void => {
    if (code === NO_REPLY) return;
    Core.gui.toast(lang.format(code === DECK_REFUSED ? 'morv_deckRefused' : 'morv_refused'));
    this.getInfo();
  };

  private settle(done: () => void): void {
    const { uid, limitData } = progress();
    const onSettled = () => {
      const record = this.seasons.find(({ activityRecord }) => activityRecord?.uid === uid)?.activityRecord;
      if (record) {
        record.maxLevel = record.maxLevelRecord = Math.max(record.maxLevel, limitData.maxLevel);
        record.maxHp = record.maxHpRecord = Math.max(record.maxHp, limitData.maxHp);
      }
      done();
    };
    deliverResult<ReplyOf<'task_limitRankWrite'>>({
      request: (onReply, fail) =>
        HttpMorvResult.f({ uid, limitData: { ...limitData, over: true } }, onReply, fail),
      onSettled,
      onRepeated: () => {
        onSettled();
        // The lost post may not have counted after all.
        this.getInfo();
      },
      onRefused: () => {
        Core.gui.toast(lang.format('morv_refused'));
        // The server has kept what the battle reported on the way.
        this.getInfo();
        Core.message.dispatchEvent('LeavingTheBattle');
      },
    });
  }

  // Nothing calls the members below

  getPhatomPickReward(callback?: () => void): void {
    getPhatomPickReward(callback);
  }
}

/** Returns the running battle's figures, under the record with which it began. */
function progress() {
  const { model } = Combat;
  if (!(model instanceof MorvCombatModel)) throw new Error('No Morv battle is running');
  const { uid, morvData } = model.morvCombatData;
  const maxHp = Math.min(Math.floor(morvData.maxHp), Number.MAX_SAFE_INTEGER);
  return { uid, limitData: { maxLevel: morvData.maxLevel, maxHp } };
}
