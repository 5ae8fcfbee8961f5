import { showGains } from '#game/city/rewards/showGains';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { C2S } from '#main/net/C2S';
import type { ReplyOf } from '#main/net/contract';
import { fetchIfLost } from '#main/net/fetchIfLost';
import { MsgNames } from '#main/net/MsgNames';
import { HttpCombatPhantomGetInfo } from '#main/net/requests/phantomRequests';
import { postOnce } from '#main/net/spendGuard';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMPhantomMonster } from '#main/tables/phantom/ExcelMPhantomMonster';
import { ExcelMPhantomRewards } from '#main/tables/phantom/ExcelMPhantomRewards';
import type { MPhantomMonster } from '#main/tables/phantom/MPhantomMonster';
import type { MPhantomRewards } from '#main/tables/phantom/MPhantomRewards';

/**
 * Until the server has answered a start, which may have spent an attempt, storage keeps the id of the fight before. That
 * one may still be open, if its page was closed, but it is lost.
 */
export const UNANSWERED_START = 'CombatUnansweredPhantom';

export const isUnanswered = (): boolean => Core.storage.get(UNANSWERED_START, null) !== null;

/** Returns the attempts left and those of a day, such as "2/3". */
export function attemptsText(): string {
  const { hPhantom, hGlobal } = SPlayer.Inst;
  const bonus = ExcelMPlayerTitle.Inst.getBossCount(hGlobal.PlayerTitle || 1);
  return `${hPhantom.count ?? systemConfigs.phatom_time}/${systemConfigs.phatom_time + bonus}`;
}

export function todaysBoss(): MPhantomMonster | undefined {
  return ExcelMPhantomMonster.Inst.getDataById(SPlayer.Inst.hPhantom.monsterId);
}

/** Below 0 once the next boss has taken its place. */
export const secondsOfBossLeft = (): number =>
  (SPlayer.Inst.hPhantom.monster?.time ?? 0) + DAY - GameTime.Now;

export const isReached = (tier: MPhantomRewards): boolean => SPlayer.Inst.hPhantom.maxLevel >= tier.bossLevel;

export const isClaimable = (tier: MPhantomRewards): boolean =>
  isReached(tier) && !SPlayer.Inst.hPhantom.pickList[tier.id];

export const hasPhantomReward = (): boolean => ExcelMPhantomRewards.Inst.getAllData().some(isClaimable);

/** Claims every reward that has been reached, and shows them. */
export function getPhatomPickReward(onClaimed?: () => void): void {
  const show = (reply: ReplyOf<'task_phatom_pick_reward'>) => {
    SPlayer.Inst.hPhantom.parsersInitData(reply.phatom);
    showGains(reply);
    Core.message.dispatchEvent('PhantomRewardsClaimed');
    onClaimed?.();
  };
  const onFailure = (code: number) => fetchIfLost(code, () => C2S.c2h(HttpCombatPhantomGetInfo.f()));
  postOnce(MsgNames.task_phatom_pick_reward, {}, show, onFailure);
}
