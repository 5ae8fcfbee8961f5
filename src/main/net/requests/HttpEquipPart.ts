import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { EquipmentRecord, Reply } from '#main/player/records';

/** What a merge uses up: by slot and quality ("3_2") the pieces and how many of each. */
export type MergePlan = Readonly<Record<string, readonly { id: string; count: number }[]>>;

type Changed = Reply & { equipmentInfo?: EquipmentRecord };
type Washed = Changed & { beforehandCleaning?: unknown };

const piece = (uid: string) => ({ uid });
const slot = (type: Id) => ({ type });

export const HttpEquipWear = gameRequest(ProtoCmd.CmdEquipWear, (planId: Id, uid: string) => ({
  planId,
  uid,
}));
export const HttpEquipLock = gameRequest(ProtoCmd.CmdEquipLock, (planId: Id, uid: string, equipPos: Id) => ({
  uid,
  planId: String(planId),
  typeId: String(equipPos),
}));
export const HttpEquipUpgrade = gameRequest(ProtoCmd.CmdEquipUpgrade, slot);
/** "" raises every slot. */
export const HttpAllEquipUpgrade = gameRequest(ProtoCmd.CmdEquipAllUpgrade, (type: Id) => ({
  type: String(type ?? ''),
}));
export const HttpEquipMosaic = gameRequest<
  [equipmentIds: MergePlan],
  Reply & { syntheticEquipmentList?: Record<string, EquipmentRecord> }
>(ProtoCmd.CmdEquipMosaic, (equipmentIds) => ({ equipmentIds }), { update: 'none' });
export const HttpEquipDisassemble = gameRequest(
  ProtoCmd.CmdEquipDisassemble,
  (uidArray: readonly string[]) => ({ uidArray }),
  { update: 'items' },
);
export const HttpEquipBreak = gameRequest<[uid: string], Changed>(ProtoCmd.CmdEquipBreak, piece, {
  update: 'items',
});
export const HttpEquipClean = gameRequest<[uid: string], Washed>(ProtoCmd.CmdEquipClean, piece, {
  update: 'items',
});
export const HttpEquipCleanConfirm = gameRequest<[uid: string], Changed>(
  ProtoCmd.CmdEquipCleanConfirm,
  piece,
  { update: 'items' },
);
export const HttpGetEquipMosaic = gameRequest<[], Reply & { params: unknown }>(ProtoCmd.CmdGetEquipMosaic);
export const HttpEquipWashing = gameRequest<[uid: string], Washed>(ProtoCmd.CmdEquipWashing, piece);
export const HttpEquipRemove = gameRequest(ProtoCmd.CmdEquipRemove, (planId: Id, equipPos: Id) => ({
  planId: String(planId),
  typeId: String(equipPos),
}));
export const HttpEquipWashingReturn = gameRequest<[uid: string], Changed>(
  ProtoCmd.CmdEquipWashingReturn,
  piece,
);
export const HttpEquipWashingLock = gameRequest(ProtoCmd.CmdEquipWashingLock, piece);
export const HttpEquipUpdateQuality = gameRequest<[uid: string], Changed>(
  ProtoCmd.CmdEquipUpdateQuality,
  piece,
);
export const HttpChangePlan = gameRequest(ProtoCmd.CmdChangePlan, (planId: Id) => ({
  planId: String(planId),
}));
export const HttpSetPlanName = gameRequest(ProtoCmd.CmdSetPlanName, (planId: Id, name: string) => ({
  planId,
  name,
}));
export const HttpLockEquip = gameRequest(ProtoCmd.CmdLockEquip, (uid: string) => ({
  uid,
  planId: '',
  typeId: '',
}));
