import { StateGetUserInfo } from '#game/legacy/login/StateGetUserInfo';
import { GameState } from '#game/states/GameState';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { GlobalData } from '#main/legacy/template/values/GlobalData';
import { sendMessage } from '#main/net/sendMessage';

/** Creates a role for an account that has none on the older server. */
export class StateCreateRole extends GameState {
  override stateBegin(): void {
    this.step = () => {
      const { g_select_lead_card, g_pid } = GlobalData;
      sendMessage(['', g_select_lead_card, g_pid], protocol_id.CREATE_ROLE, () =>
        this.machine.setState(new StateGetUserInfo(this.machine)),
      );
    };
  }
}
