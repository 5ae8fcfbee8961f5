/*
 * Defines a request that sends a level id and a box id, both unconverted.
 */
import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

export const HttpCombatPickBoxReward = gameRequest(
  ProtoCmd.CmdPVEPickBoxReward,
  (levelId: Id, boxId: Id) => ({ levelId, boxId }),
);
