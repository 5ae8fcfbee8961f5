import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

/** The portraits and frames that the player owns. */
export const HttpGetHeadInfo = gameRequest(ProtoCmd.CmdGetHeadInfo, noData, {
  read: ({ headInfo }) => player().hGlobal.headerInfo.updateData(headInfo),
});
