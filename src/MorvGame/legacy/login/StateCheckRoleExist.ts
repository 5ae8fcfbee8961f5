/*
 * Leaves for the newer login state in its first step. The separate `checkRoleExist` copies the
 * account's ids into shared message fields, asks the server about the role and chooses the next
 * state from the reply.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { roleQuestion } from '#game/legacy/login/roleQuestion';
import { StateCreateRole } from '#game/legacy/login/StateCreateRole';
import { StateGetUserInfo } from '#game/legacy/login/StateGetUserInfo';
import { GameState } from '#game/states/GameState';
import { StateGetUserInfoA } from '#game/states/StateGetUserInfoA';
import { GlobalData } from '#main/core/config/GlobalData';
import { NumberUtil } from '#main/core/util/NumberUtil';
import { Messagepack } from '#main/legacy/protocol/Messagepack';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { sendMessage } from '#main/net/sendMessage';
import { Morv } from '#main/player/Morv';

/** Hands over to the game's own login. Only `checkRoleExist` goes on with the older one. */
export class StateCheckRoleExist extends GameState {
  override stateBegin(): void {
    LoadingCtrl.Inst.setProgress(0.05, true);
    // The change of state waits in `step`, so it doesn't happen while this state is still
    // beginning.
    this.step = () => this.machine.setState(new StateGetUserInfoA(this.machine));
  }

  checkRoleExist(): void {
    const { roleUid, serverId, channelId, skey } = Morv.myself.account;
    GlobalData.g_pid = Game_AccountDataMgr.getInstance().getUserAccount();
    // These shared fields are set before the message below is sent.
    Messagepack.m_iUin = NumberUtil.stringToInt(roleUid);
    Messagepack.m_iGroupID = NumberUtil.stringToInt(serverId);
    Messagepack.m_iChannelID = channelId;
    Messagepack.skey = skey;
    sendMessage(roleQuestion(), protocol_id.CHECK_ROLE_EXIST, (reply) => {
      const [count] = reply as [number];
      // A count of 0 leads to creating a role, and any other count, such as 1, to fetching the
      // player.
      const Next = count === 0 ? StateCreateRole : StateGetUserInfo;
      this.machine.setState(new Next(this.machine));
    });
  }
}
