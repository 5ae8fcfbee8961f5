import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/net/requestContext';
import type { HeadInfo, Reply } from '#main/player/records';

/** The portraits and frames that the player owns. */
export const HttpGetHeadInfo = gameRequest<[], Reply & { headInfo: HeadInfo }>(
  ProtoCmd.CmdGetHeadInfo,
  undefined,
  { read: ({ headInfo }) => player().hGlobal.headerInfo.updateData(headInfo) },
);
