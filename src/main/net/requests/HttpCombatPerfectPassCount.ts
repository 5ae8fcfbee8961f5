import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

/** How many players won each level with an unhurt wall. */
export const HttpCombatPerfectPassCount = gameRequest(ProtoCmd.CmdPVEPerfectPassCount, noData);
