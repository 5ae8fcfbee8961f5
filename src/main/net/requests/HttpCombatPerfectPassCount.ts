import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

/** Fetches how many players cleared each level with no wall damage. */
export const HttpCombatPerfectPassCount = gameRequest(ProtoCmd.CmdPVEPerfectPassCount, noData);
