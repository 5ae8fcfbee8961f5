import { openLevelBoxAward } from '#game/city/rewards/openLevelBoxAward';
import { isAwaiting } from '#game/hero/isAwaiting';
import { cornucopiaState, currentTitle } from '#game/hero/profile/titleRules';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { textByKey } from '#main/lang/textByKey';
import type { ReplyOf } from '#main/net/contract';
import { CornucopiaRefusal } from '#main/net/contracts/title';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/postOnce';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Takes the next title and shows its rewards. */
export function sendPTUpgrade(done: () => void): void {
  if (isAwaiting('global_upgradePlayerTitle')) return;
  postOnce('global_upgradePlayerTitle', {}, (reply) => {
    const { hGlobal, playerInfo } = SPlayer.Inst;
    hGlobal.PlayerTitlePrivilege = reply.PlayerTitlePrivilege;
    hGlobal.PlayerTitle = currentTitle() + 1;
    playerInfo.global.PlayerTitle = hGlobal.PlayerTitle;
    showRewards(reply);
    Core.message.dispatchEvent('update_CERed');
    Core.message.dispatchEvent('upgradeTitle');
    done();
  });
}

/** Claims today's diamonds. */
export function sendPickCornucopia(done: () => void): void {
  if (isAwaiting('global_pickCornucopiaReward')) return;
  NetworkClient.DoGamePostAsync('global_pickCornucopiaReward', {}, (reply) => {
    if (reply.r === 0) {
      showRewards(reply);
      SPlayer.Inst.hGlobal.CornucopiaPicked = GameTime.Now;
      done();
    } else if (reply.r === CornucopiaRefusal.notFull) {
      TipsMgr.show(textByKey('morv_common_tips_35', cornucopiaState().max));
    } else if (reply.r === CornucopiaRefusal.claimed) TipsMgr.show('rewardsClaimed');
  });
}

function showRewards(reply: ReplyOf<'global_pickCornucopiaReward'>): void {
  ItemManager.Instance.UpdateItems(reply.items);
  openLevelBoxAward(reply);
}
