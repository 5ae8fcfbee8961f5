/*
 * Sends an abyss run's result, whose getter seals the statistics anew on each read;
 * `readAbyssProgress` takes the reply before the caller's callback.
 */
import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { CombatAbysmData } from '#main/net/requests/CombatAbysmData';
import { readAbyssProgress } from '#main/net/requests/readAbyssProgress';

export const HttpCombatAbysmOver = gameRequest(
  ProtoCmd.CmdPVEAbysmOver,
  (result: CombatAbysmData) => result.data,
  { read: readAbyssProgress },
);
