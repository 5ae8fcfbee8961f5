import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/net/requestContext';

export const HttpCombatAbysmStart = gameRequest(ProtoCmd.CmdPVEAbysmStart, noData, {
  read: ({ abysmCount }) => {
    player().hGlobal.abysmCount = abysmCount;
  },
});
