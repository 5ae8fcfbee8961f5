/*
 * Requests the equipment list; without arguments, `f` takes the callbacks directly.
 */
import { gameRequest, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

export const HttpEquipList = gameRequest(ProtoCmd.CmdEquipList, noData);
