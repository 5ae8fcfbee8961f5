import { gameEvents } from '#engine/EventBus';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { showGains } from '#game/city/rewards/showGains';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { askModeration, judge, showRefusal, type Verdict } from '#game/social/wordFilter';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import type { ReplyOf } from '#main/net/contract';
import type { BattlePassClaims, BattlePassRecord } from '#main/net/contracts/battlePass';
import { BlackListAction } from '#main/net/contracts/chat';
import { MainTask } from '#main/net/contracts/tasks';
import { fetchIfLost } from '#main/net/fetchIfLost';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import type { HLevelData } from '#main/player/progress/HLevelData';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { tellWhy } from '#main/ui/notices/tellWhy';
import { ONLINE_LEVEL, UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export type RankReply = ReplyOf<'global_top100'>;

/** The free track, the two paid ones, or "" for all that the player has. */
export type PassTrack = '' | '1' | '2' | '3';

const CLAIM_OF_TRACK = { 1: 'pickFree', 2: 'pickReward1', 3: 'pickReward2' } as const;
/** Bug, cheat report and suggestion. */
const FEEDBACK_TYPES = [1, 2, 3];
const CONNECT_DELAY_MS = 100;

/** Holds the battle pass, the rank lists and the feedback switch, and checks text that players write. */
export class GameMgr extends ModuleBase {
  /** Absent until it is first fetched. The shop's purchases replace or patch it. */
  battlePass: BattlePassRecord | undefined;
  /** By rank type; `time` is when the entry expires. */
  readonly rankData = new Map<string, { rank: RankReply; time: number }>();
  /** Whether the server takes feedback. */
  questionOnOff = false;
  /** Force the badges of the shop and of the gift entry on. */
  shopRed = false;
  hdRed = false;

  static get Instance(): GameMgr {
    return ModuleBase.instanceOf(GameMgr);
  }

  // Battle pass

  getBattlePass(level: number | string): BattlePassClaims | undefined {
    return this.battlePass?.pickList?.[level];
  }

  /** Whether a reward of the running season is waiting. */
  getCanReceive(): boolean {
    const pass = this.battlePass;
    if (!pass || pass.endTime < GameTime.Now) return false;
    return reachedLevels(pass).some((level) =>
      ownedClaims(pass).some((claim) => !this.getBattlePass(level)?.[claim]),
    );
  }

  sendGetPassData(done?: (levelChanged: boolean) => void): void {
    NetworkClient.DoGamePostAsync('task_battle_pass_list', {}, ({ r, battle_pass }) => {
      if (r !== 0) return;
      const levelChanged = String(this.battlePass?.level) !== String(battle_pass?.level);
      this.battlePass = battle_pass;
      done?.(levelChanged);
      redPoint.update14();
    });
  }

  sendResetPass(done?: () => void): void {
    postOnce('task_manual_refresh', {}, ({ battle_pass }) => {
      this.battlePass = battle_pass;
      done?.();
      redPoint.update14();
    });
  }

  /** Claims one track of a level, or with both arguments empty everything. */
  sendGetReward(id: string, type: PassTrack, done?: () => void): void {
    const onClaimed = (reply: ReplyOf<'task_pick_battle_pass'>) => {
      this.markClaimed(id, type);
      showGains(reply);
      done?.();
      redPoint.update14();
    };
    const onFailure = (code: number) => fetchIfLost(code, () => this.sendGetPassData());
    postOnce('task_pick_battle_pass', { id, type }, onClaimed, onFailure);
  }

  private markClaimed(id: string, type: PassTrack): void {
    const pass = this.battlePass;
    if (!pass) return;
    const claims = type ? [CLAIM_OF_TRACK[type]] : ownedClaims(pass);
    for (const level of type ? [id] : reachedLevels(pass)) {
      const entry = this.getBattlePass(level);
      if (entry) for (const claim of claims) entry[claim] = true;
    }
  }

  // Ranks

  /** Calls back synchronously while the last answer is younger than `seconds`, and never on a failure. */
  sendGetRank(type: string, done: (reply: RankReply) => void, seconds: number): void {
    const kept = this.rankData.get(type);
    if (kept && kept.time > GameTime.Now) {
      done(kept.rank);
      return;
    }
    NetworkClient.getRankData(type, systemConfigs.Rank_count, 'global_top100', (reply) => {
      if (!reply.ranks) return;
      this.rankData.set(type, { rank: reply, time: GameTime.Now + seconds });
      done(reply);
    });
  }

  // Feedback

  global_getQuestionOnOff(done?: () => void): void {
    NetworkClient.DoGamePostAsync('global_getQuestionOnOff', {}, (reply) => {
      if (reply.r !== 0) return;
      this.questionOnOff = !!reply.isOpen;
      done?.();
    });
  }

  global_setQuestion(type: number, context: string, done?: () => void): void {
    if (!this.questionOnOff || !FEEDBACK_TYPES.includes(type) || !context) return;
    const onSent = () => {
      done?.();
      TipsMgr.show('Success');
    };
    postOnce('global_setQuestion', { type, context }, onSent, (code) => tellWhy(code, 'Fail'));
  }

  // Word filter

  /**
   * Calls back with the text to send, which may have words masked. `refused` is also called for a text that could not
   * be checked, but only a verdict shows a toast.
   */
  chatWord(
    text: string,
    done: (textToSend: string) => void,
    isName: boolean | number = false,
    refused?: () => void,
  ): void {
    const onVerdict = (verdict: Verdict) => {
      if (verdict.forChat !== undefined) {
        done(verdict.forChat);
        return;
      }
      showRefusal(verdict);
      refused?.();
    };
    judge(text, !!isName, onVerdict, refused);
  }

  /** Calls back if a name or a guild's text may stand as it is. A refused text only shows a toast. */
  checkWord(text: string, done: () => void, isName: boolean | number = false): void {
    judge(text, !!isName, (verdict) => {
      if (verdict.isClean) done();
      else showRefusal(verdict);
    });
  }

  // Session

  /** The long connection has been verified. */
  onConnect(): void {
    setTimeout(() => {
      // A connection that has replaced this one brings its own call.
      if (!NetworkClient.isConnected) return;
      TeamRaidMgr.Instance.onConnect();
      FriendMgr.Instance.sendRefreshAll();
      FriendMgr.Instance.sendBlackUser(BlackListAction.Fetch);
      gameEvents.emit('chatResumed');
    }, CONNECT_DELAY_MS);
  }

  /** Developer tool: wins a campaign level, by default the next one, without a battle. */
  sendPassGM(levelId?: string, done?: (reply: ReplyOf<'pve_quick_pass'>) => void): void {
    const wanted = { levelId: levelId || String(highestPassedLevel() + 1) };
    NetworkClient.DoGamePostAsync('pve_quick_pass', wanted, (reply) => {
      const level = reply.pveInfo && SPlayer.Inst.hPve.updateOneLevel(reply.pveInfo);
      if (level?.hasPass()) recordPass(level);
      if (level) Core.message.dispatchEvent('HttpCombatOverResponse', level);
      done?.(reply);
    });
  }

  // Badges

  /** There are no monster achievements. */
  getAchieveRedType(_monsterType: number): boolean {
    return false;
  }

  // Nothing calls the members below

  /** Despite its name, true means open: no condition locks a feature. */
  lock(_condition: { id: number }): boolean {
    return true;
  }

  /** Calls back with the moderation service's reply text. */
  ttCheckWord(text: string, done: (replyText: string) => void): void {
    askModeration(text, done);
  }
}

function reachedLevels({ level }: BattlePassRecord): number[] {
  return Array.from({ length: Number(level) }, (_, index) => index + 1);
}

/** Returns the claims of the tracks that the player has. */
function ownedClaims({ isBuyMs1, isBuyMs2 }: BattlePassRecord): (keyof BattlePassClaims)[] {
  const owned = { pickFree: true, pickReward1: isBuyMs1, pickReward2: isBuyMs2 };
  return Object.values(CLAIM_OF_TRACK).filter((claim) => owned[claim]);
}

function recordPass({ levelId, hpRate }: HLevelData): void {
  const { hGlobal } = SPlayer.Inst;
  if (hpRate >= 100) hGlobal.max_sweep_level = Math.max(hGlobal.max_sweep_level, levelId);
  if (hGlobal.max_level < levelId) {
    hGlobal.max_level = levelId;
    if (levelId === ONLINE_LEVEL) UIMgrCmpt.Instance.connectLong();
    if (isFeatureOpen(RedPointName.TeamRaid)) Core.message.dispatchEvent('TeamRaidOpen');
  }
  features.mainTasks.setMainTaskDate(MainTask.passLevel);
}
