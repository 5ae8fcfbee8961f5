import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { EquipmentListPart, Reply } from '#main/player/records';

export const HttpEquipList = gameRequest<[], Reply & { equipment: EquipmentListPart }>(ProtoCmd.CmdEquipList);
