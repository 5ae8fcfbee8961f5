/*
 * Turns taps on the abyss panel into a battle or a sweep, and feeds the panel its numbers. Both
 * actions must pass the view's gate. Entry only dispatches an event, while a sweep sends a request
 * and calls `updateData` after success or failure. The figures come from the player's record,
 * `hGlobal`.
 */
import { isUnseen, markSeen } from '#game/city/common/seenFlags';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import type { AbyssChallengeView } from '#game/modes/abyss/AbyssChallengeView';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpCombatAbysmSweep } from '#main/net/requests/HttpCombatAbysmSweep';
import { isAwaiting } from '#main/net/spendGuard';
import { SPlayer } from '#main/player/SPlayer';

export class AbyssChallengeCtrl {
  constructor(private readonly _view: AbyssChallengeView) {}

  /** The first tap puts the badge out, also without an attempt left. */
  btnEntryClick(): void {
    if (!this._view.passGate()) return;
    const isPaidFor = SPlayer.Inst.hGlobal.abysmRunStart > 0;
    // A run already paid for needs no attempt, and `||` then skips `hasAttempt` with its toast.
    if (isPaidFor || hasAttempt()) Core.message.dispatchEvent('PrepareToAbyssBattle');
    if (isUnseen(RedPointName.Abyss)) markSeen(RedPointName.Abyss);
  }

  /** Spends an attempt on the rewards of the best run, without a battle. */
  btnSweep(): void {
    // The pending request is checked first, so a second tap stops before `hasAttempt` can show a
    // toast.
    if (isAwaiting('pve_abysm_sweep') || !this._view.passGate() || !hasAttempt()) return;
    if (SPlayer.Inst.hGlobal.abysmHistoryMax <= 0) {
      Core.gui.toast(textByKey('challenge_abyss_no_count1'));
      return;
    }
    const finish = () => this.updateData();
    const request = HttpCombatAbysmSweep.f(({ jsonData }) => {
      showRewardBox(jsonData);
      finish();
    }, finish);
    C2S.c2h(request);
  }

  updateData(): void {
    const { abysmTodayStart, abysmCount } = SPlayer.Inst.hGlobal;
    // The reply to a sweep may come after the panel is gone, hence the check. A starting layer of
    // 0 is shown as 1.
    if (this._view.isValid) this._view.setData(Math.max(1, abysmTodayStart), abysmCount);
  }

  // Nothing calls the members below

  btnDetailClick(): void {
    this._view.showRules();
  }
}

/** Tells the player if none is left. */
function hasAttempt(): boolean {
  const hasOne = SPlayer.Inst.hGlobal.abysmCount >= 1;
  if (!hasOne) Core.gui.toast(textByKey('challenge_abyss_no_count'));
  return hasOne;
}
