import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { Keyed, Reply } from '#main/player/records';

/** How many players won each level with an unhurt wall. */
export const HttpCombatPerfectPassCount = gameRequest<[], Reply & { pveList: Keyed<{ count: number }> }>(
  ProtoCmd.CmdPVEPerfectPassCount,
);
