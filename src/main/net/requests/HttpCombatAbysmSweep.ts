import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { Reply } from '#main/player/records';

export const HttpCombatAbysmSweep = gameRequest<
  [],
  Reply & { abysmCount?: number; abysmTodayStart?: number; abysmHistoryMax?: number }
>(ProtoCmd.CmdPVEAbysmSweep);
