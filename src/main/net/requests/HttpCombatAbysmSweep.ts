/*
 * Sweeps the abyss without arguments; the reply goes through the same reader as a finished run's.
 */
import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { readAbyssProgress } from '#main/net/requests/readAbyssProgress';

export const HttpCombatAbysmSweep = gameRequest(ProtoCmd.CmdPVEAbysmSweep, noData, {
  read: readAbyssProgress,
});
