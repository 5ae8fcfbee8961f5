/*
 * Asks to start a campaign battle, sending only the level's id.
 */
import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

export const HttpCombatStart = gameRequest(ProtoCmd.CmdPVEGameStart, (levelId: Id) => ({ levelId }));
