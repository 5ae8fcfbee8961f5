import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { CombatAbysmData } from '#main/net/requests/CombatAbysmData';

export const HttpCombatAbysmOver = gameRequest(
  ProtoCmd.CmdPVEAbysmOver,
  (result: CombatAbysmData) => result.data,
);
