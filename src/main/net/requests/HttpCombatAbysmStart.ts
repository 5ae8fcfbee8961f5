import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/net/requestContext';
import type { Reply } from '#main/player/records';

export const HttpCombatAbysmStart = gameRequest<[], Reply & { abysmCount: number }>(
  ProtoCmd.CmdPVEAbysmStart,
  undefined,
  {
    read: ({ abysmCount }) => {
      player().hGlobal.abysmCount = abysmCount;
    },
  },
);
