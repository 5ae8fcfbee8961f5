import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { Reply } from '#main/player/records';

export const HttpCombatStart = gameRequest<[levelId: Id], Reply & { isBox?: number | boolean }>(
  ProtoCmd.CmdPVEGameStart,
  (levelId) => ({ levelId }),
);
