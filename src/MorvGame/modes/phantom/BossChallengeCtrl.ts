/*
 * Carries out the taps of the phantom challenge's view: it checks the view's gate, sends the
 * request and updates things when the reply comes. The player's phantom data in `SPlayer` is the
 * shared state that a sweep reads and then refreshes.
 */
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import type { BossChallengeView } from '#game/modes/phantom/BossChallengeView';
import { openBossInfo } from '#game/modes/phantom/BossInfoView';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpCombatPhantomGetInfo, HttpCombatPhantomSweep } from '#main/net/requests/phantomRequests';
import { isAwaiting } from '#main/net/spendGuard';
import { SPlayer } from '#main/player/SPlayer';

export class BossChallengeCtrl {
  constructor(private readonly _view: BossChallengeView) {}

  /** The panel follows every reply of this request. */
  fetchInfo(onFetched?: () => void): void {
    C2S.c2h(HttpCombatPhantomGetInfo.f(onFetched));
  }

  /** A late reply opens nothing over another page or a battle. */
  btnEntryClick(): void {
    if (this._view.passGate()) this.fetchInfo(() => this._view.node?.isLive && openBossInfo());
  }

  btnSweep(): void {
    // While a sweep awaits its reply, another tap does nothing, so one tap can't be followed by a
    // second request.
    if (isAwaiting('task_phatom_sweep') || !this._view.passGate()) return;
    const { hPhantom } = SPlayer.Inst;
    const { monsterId, maxLevel, count = 0 } = hPhantom;
    if (!monsterId || count <= 0 || maxLevel <= 0) {
      Core.gui.toast(textByKey('challenge_abyss_no_count'));
      return;
    }
    const request = HttpCombatPhantomSweep.f({ monsterId, maxLevel }, ({ jsonData }) => {
      // Stores the new data before the reward box and the view's refresh, so that both come after
      // the update.
      hPhantom.parsersInitData(jsonData.phatom);
      showRewardBox(jsonData);
      this._view.refreshAfterSweep();
    });
    C2S.c2h(request);
  }
}
