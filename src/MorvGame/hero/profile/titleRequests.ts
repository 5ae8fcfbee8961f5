/*
 * Sends the two requests of the title screen and applies their replies to the player's state. Each
 * reply changes the state first and calls `done` last, so a view that redraws in `done` sees the
 * new values. Refusals of the cornucopia claim become tips.
 */
import { showGains, takeGains } from '#game/city/rewards/showGains';
import { cornucopiaState, currentTitle, titleRow } from '#game/hero/profile/titleRules';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import type { ReplyOf } from '#main/net/contract';
import { CornucopiaRefusal } from '#main/net/contracts/title';
import { postOnce } from '#main/net/spendGuard';
import { SPlayer } from '#main/player/SPlayer';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Takes the next title and shows its rewards. */
export function sendPTUpgrade(done: () => void): void {
  postOnce('global_upgradePlayerTitle', {}, (reply) => {
    const { hGlobal, playerInfo } = SPlayer.Inst;
    hGlobal.PlayerTitlePrivilege = reply.PlayerTitlePrivilege;
    // An unset title counts as 1, so a first promotion stores 2. From here on `currentTitle`
    // returns the new title, which is why the note below names that one.
    hGlobal.PlayerTitle = currentTitle() + 1;
    // The player's raw data must follow, or a later reload of `hGlobal` from it would bring back
    // the old title.
    playerInfo.global.PlayerTitle = hGlobal.PlayerTitle;
    const note = lang.format('profilePromoted', { val: titleRow(currentTitle())?.titleName });
    showGains(reply, takeGains(reply), { note });
    Core.message.dispatchEvent('update_CERed');
    Core.message.dispatchEvent('upgradeTitle');
    done();
  });
}

/** Claims today's diamonds. */
export function sendPickCornucopia(done: () => void): void {
  const onClaimed = (reply: ReplyOf<'global_pickCornucopiaReward'>) => {
    showGains(reply);
    // A claim time within today is what makes `cornucopiaState` report the reward as claimed, so
    // it is set before the redraw in `done`.
    SPlayer.Inst.hGlobal.CornucopiaPicked = GameTime.Now;
    done();
  };
  postOnce('global_pickCornucopiaReward', {}, onClaimed, explainRefusal);
}

/**
 * Codes other than these two show no tip here.
 */
function explainRefusal(code: number): void {
  if (code === CornucopiaRefusal.claimed) TipsMgr.show('rewardsClaimed');
  else if (code === CornucopiaRefusal.notFull)
    TipsMgr.show(textByKey('morv_common_tips_35', cornucopiaState().max));
}
