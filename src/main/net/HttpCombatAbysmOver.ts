/*
 * Defines the request that ends an abysm run, built from the result's `data`.
 */
import type { CombatAbysmData } from '#main/net/CombatAbysmData';
import { gameRequest } from '#main/net/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

export const HttpCombatAbysmOver = gameRequest(
  ProtoCmd.CmdPVEAbysmOver,
  (result: CombatAbysmData) => result.data,
);
