/*
 * Defines the equipment and plan requests, each as a command with a function that builds its data.
 * Commands that concern a single piece mostly share `piece`, and the parameter count of each
 * builder tells `gameRequest` where the arguments end and the callbacks begin. Where an `update`
 * mode is given, it is passed on to `CommandRequest`.
 */
import { gameRequest, type Id, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { MergePlan } from '#main/net/sharedFields';

/**
 * Its single declared parameter matters: `f('a', done)` sends `{ uid: 'a' }` and takes `done` as
 * the success callback.
 */
const piece = (uid: string) => ({ uid });
const slot = (type: Id) => ({ type });

export const HttpEquipWear = gameRequest(ProtoCmd.CmdEquipWear, (planId: Id, uid: string) => ({
  planId,
  uid,
}));
/**
 * The position travels as `typeId`, and both ids become strings: plan 1 and position 3 are sent as
 * '1' and '3'.
 */
export const HttpEquipLock = gameRequest(ProtoCmd.CmdEquipLock, (planId: Id, uid: string, equipPos: Id) => ({
  uid,
  planId: String(planId),
  typeId: String(equipPos),
}));
/**
 * The type is sent as given, number or string, whereas the request for all slots converts it.
 */
export const HttpEquipUpgrade = gameRequest(ProtoCmd.CmdEquipUpgrade, slot);
/** "" upgrades every slot. */
export const HttpAllEquipUpgrade = gameRequest(ProtoCmd.CmdEquipAllUpgrade, (type: Id) => ({
  type: String(type ?? ''),
}));
export const HttpEquipMosaic = gameRequest(
  ProtoCmd.CmdEquipMosaic,
  (equipmentIds: MergePlan) => ({ equipmentIds }),
  { update: 'none' },
);
export const HttpEquipDisassemble = gameRequest(
  ProtoCmd.CmdEquipDisassemble,
  (uidArray: readonly string[]) => ({ uidArray }),
  { update: 'items' },
);
export const HttpEquipBreak = gameRequest(ProtoCmd.CmdEquipBreak, piece, {
  update: 'items',
});
export const HttpEquipClean = gameRequest(ProtoCmd.CmdEquipClean, piece, {
  update: 'items',
});
export const HttpEquipCleanConfirm = gameRequest(ProtoCmd.CmdEquipCleanConfirm, piece, { update: 'items' });
export const HttpGetEquipMosaic = gameRequest(ProtoCmd.CmdGetEquipMosaic, noData);
export const HttpEquipWashing = gameRequest(ProtoCmd.CmdEquipWashing, piece);
/**
 * Takes no uid, because the plan and the position together say what to remove.
 */
export const HttpEquipRemove = gameRequest(ProtoCmd.CmdEquipRemove, (planId: Id, equipPos: Id) => ({
  planId: String(planId),
  typeId: String(equipPos),
}));
export const HttpEquipWashingReturn = gameRequest(ProtoCmd.CmdEquipWashingReturn, piece);
export const HttpEquipWashingLock = gameRequest(ProtoCmd.CmdEquipWashingLock, piece);
export const HttpEquipUpdateQuality = gameRequest(ProtoCmd.CmdEquipUpdateQuality, piece);
export const HttpChangePlan = gameRequest(ProtoCmd.CmdChangePlan, (planId: Id) => ({
  planId: String(planId),
}));
export const HttpSetPlanName = gameRequest(ProtoCmd.CmdSetPlanName, (planId: Id, name: string) => ({
  planId,
  name,
}));
/**
 * Sends the same three fields as `HttpEquipLock` under another command, but takes only the uid
 * from the caller.
 */
export const HttpLockEquip = gameRequest(ProtoCmd.CmdLockEquip, (uid: string) => ({
  uid,
  planId: '',
  typeId: '',
}));
