/*
 * Asks to start an abyss run and overwrites the player's count with the reply's instead of
 * counting locally.
 */
import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

export const HttpCombatAbysmStart = gameRequest(ProtoCmd.CmdPVEAbysmStart, noData, {
  read: ({ abysmCount }) => {
    player().hGlobal.abysmCount = abysmCount;
  },
});
