import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

export const HttpCombatAbysmSweep = gameRequest(ProtoCmd.CmdPVEAbysmSweep, noData);
