/*
 * Requests the player record and, once it arrives, sets up storage, interface data and audio in
 * that order. Starting the player's own systems is left to a separate step, which then enters
 * `StateRedPointBuild`. A failed request prompts for a retry, or restarts the game if the session
 * has expired.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { GameState } from '#game/states/GameState';
import { StateRedPointBuild } from '#game/states/StateRedPointBuild';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { C2S } from '#main/net/C2S';
import { HttpGetUserInfo } from '#main/net/requests/HttpGetUserInfo';
import { Morv } from '#main/player/Morv';
import type { CharacterRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { RoleInfoKind } from '#main/sdk/ISDK';
import { reportRole } from '#main/sdk/reportRole';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Fetches the player record and initialises the systems that depend on it. */
export class StateGetUserInfoA extends GameState {
  override stateBegin(): void {
    LoadingCtrl.Inst.setProgress(0.05, true);
    this.step = this.fetch;
  }

  private fetch(): void {
    const request = HttpGetUserInfo.f(({ jsonData }) => this.take(jsonData.character));
    request.failCallback = (code) => this.askAgain(code, this.fetch);
    C2S.c2h(request);
  }

  /** Switches storage to this player first, since the managers and audio read per-player values. */
  private take(character: CharacterRecord): void {
    // Reads the player id from `SPlayer`, so its base data must be filled in by the time this
    // callback runs.
    Core.storage.setUser(String(SPlayer.Inst.base.uin));
    reportRole(RoleInfoKind.Loaded);
    UIMgrCmpt.Instance.toDay0Time = GameTime.TodayZeroSec;
    UIMgrCmpt.Instance.initData(character);
    Core.audio.load();
    this.step = () => {
      Morv.myself.initInGameStart();
      this.machine.setState(new StateRedPointBuild(this.machine));
    };
  }
}
