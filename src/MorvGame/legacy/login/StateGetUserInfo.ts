/*
 * Loads the player through steps that replace one another in `step`: the request, the player's
 * initialisation once the response event arrives, and the move to the next state.
 */
import { roleQuestion } from '#game/legacy/login/roleQuestion';
import { GameState } from '#game/states/GameState';
import { StateRedPointBuild } from '#game/states/StateRedPointBuild';
import { Core } from '#main/core/Core';
import { ProtoUtil } from '#main/legacy/protocol/ProtoUtil';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { sendMessage } from '#main/net/sendMessage';
import { Morv } from '#main/player/Morv';

const USER_INFO = ProtoUtil.eventName(protocol_id.GET_USER_INFO);

/** Fetches the player from the older server. The response's handler fills the player record and the stores. */
export class StateGetUserInfo extends GameState {
  override stateBegin(): void {
    // Listens before the request goes out, so that the response can't come too early.
    Core.message.on(USER_INFO, this.onUserInfo, this);
    this.step = () => sendMessage(roleQuestion(), protocol_id.GET_USER_INFO);
  }

  override stateEnd(): void {
    super.stateEnd();
    // Takes the same function and context as `on`, so that the listener ends with the state.
    Core.message.off(USER_INFO, this.onUserInfo, this);
  }

  private onUserInfo(): void {
    this.step = () => {
      Morv.myself.initInGameStart();
      this.step = () => this.machine.setState(new StateRedPointBuild(this.machine));
    };
  }
}
