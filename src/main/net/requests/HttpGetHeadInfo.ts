import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

/** Fetches the avatars and frames the player owns. */
export const HttpGetHeadInfo = gameRequest(ProtoCmd.CmdGetHeadInfo, noData, {
  read: ({ headInfo }) => player().hGlobal.headerInfo.updateData(headInfo),
});
