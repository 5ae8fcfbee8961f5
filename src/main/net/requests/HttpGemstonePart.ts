/*
 * Declares the requests for listing, wearing, removing, locking, merging and washing gems. Each
 * pairs a command with a function that builds the body from the caller's arguments, or with
 * `noData` when there are none. Washing and replacing share one body shape.
 */
import { gameRequest, type Id, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { MergePlan } from '#main/net/sharedFields';

/**
 * Type and slot become strings, but the plan goes as given: ('g1', 2, 3, 4) yields planId 2,
 * typeId "3", slotId "4".
 */
const place = (uid: string, planId: Id, typeId: Id, slotId: Id) => ({
  uid,
  planId,
  typeId: String(typeId),
  slotId: String(slotId),
});

/** A gem in the bag has no position, so 0 is sent as "". */
const textOrNone = (value: Id) => (Number(value) === 0 ? '' : String(value ?? ''));

export const HttpGemstoneList = gameRequest(ProtoCmd.CmdGemList, noData);
/**
 * The plan comes before the uid here, the reverse of `place` and the lock request.
 */
export const HttpGemstoneWear = gameRequest(ProtoCmd.CmdGemWear, (planId: Id, uid: string) => ({
  planId,
  uid,
}));
export const HttpGemstoneRemove = gameRequest(
  ProtoCmd.CmdGemRemoval,
  (planId: Id, typeId: Id, slotId: Id) => ({ planId, typeId: String(typeId), slotId }),
);
export const HttpGemstoneLock = gameRequest(
  ProtoCmd.CmdGemLockStatus,
  (uid: string, planId: Id, typeId: Id, slotId: Id) => ({
    uid,
    planId: textOrNone(planId),
    typeId: textOrNone(typeId),
    slotId: textOrNone(slotId),
  }),
);
export const HttpGemstoneSynthesis = gameRequest(
  ProtoCmd.CmdGemSynthetic,
  (gemIds: MergePlan) => ({ gemIds }),
  { update: 'none' },
);
export const HttpGemstoneSynthesisParams = gameRequest(ProtoCmd.CmdGemGetSynthetic_params, noData);
export const HttpGemstoneWashing = gameRequest(ProtoCmd.CmdGemCleaning, place);
export const HttpGemstoneWashingReturn = gameRequest(ProtoCmd.CmdGemCleaningReturn, place);
export const HttpGemstoneReplace = gameRequest(ProtoCmd.CmdGemReplace, place);
