/*
 * Turns taps on the settings screen into changes of the audio settings, code exchanges and
 * invitations, and reports results to the view. `setView` has to run first, because it creates the
 * model and gives the view its controller; the view calls `viewOnStart` later.
 */
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import { acceptInvitation } from '#game/city/settings/invitation';
import { SetModel } from '#game/city/settings/SetModel';
import type { SetUI } from '#game/city/settings/SetUI';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpCDKeyReward } from '#main/net/requests/HttpCDKeyReward';
import { isAwaiting } from '#main/net/spendGuard';

/** Controls the settings screen. */
export class SetCtrl {
  private view: SetUI;
  private model: SetModel;

  setView(view: SetUI): void {
    this.view = view;
    // Copies both switches, so a change made elsewhere while the screen is open doesn't reach the
    // model.
    this.model = new SetModel(Core.audio.switchMusic, Core.audio.switchEffect);
    view.setCtrl(this);
  }

  viewOnStart(): void {
    this.view.updateMusicBtn(this.model.musicFlag);
    this.view.updateEffectBtn(this.model.effectFlag);
  }

  clickMusicBtn(): void {
    // Flips the model and the audio setting in one assignment, so the two can't drift apart.
    Core.audio.switchMusic = this.model.musicFlag = !this.model.musicFlag;
    this.view.updateMusicBtn(this.model.musicFlag);
    Core.audio.save();
  }

  clickEffectBtn(): void {
    Core.audio.switchEffect = this.model.effectFlag = !this.model.effectFlag;
    this.view.updateEffectBtn(this.model.effectFlag);
    Core.audio.save();
  }

  clickExchangeBtn(code: string): void {
    // A locked feature is reported first, even for an empty code. A tap while an exchange is
    // awaiting its reply does nothing.
    if (!isFeatureOpen(RedPointName.ExchangeCode))
      Core.gui.toast(textByKey('cdkey_unlock_tips', UnLockMgr.unlockLevel(RedPointName.ExchangeCode)));
    else if (!code) Core.gui.toast(textByKey('set_tips_9'));
    else if (!isAwaiting('global_cdkey_reward')) this.redeem(code);
  }

  private redeem(code: string): void {
    const request = HttpCDKeyReward.f(code, ({ jsonData }) => {
      showRewardBox(jsonData);
      this.view.resetEditBoxText();
    });
    C2S.c2h(request);
  }

  clickExchangeBtnVx(code: string): void {
    // After trimming, a code of spaces alone counts as empty.
    acceptInvitation(code.trim(), () => this.view.resetEditBoxVxText());
  }
}
