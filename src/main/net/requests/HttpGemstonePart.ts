import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { MergePlan } from '#main/net/requests/HttpEquipPart';
import type { GemListPart, GemRecord, Reply } from '#main/player/records';

type Changed = Reply & { gemInfo?: GemRecord };
type Place = [uid: string, planId: Id, typeId: Id, slotId: Id];

const place = (uid: string, planId: Id, typeId: Id, slotId: Id) => ({
  uid,
  planId,
  typeId: String(typeId),
  slotId: String(slotId),
});

/** A gem in the bag has no place. */
const textOrNone = (value: Id) => (Number(value) === 0 ? '' : String(value ?? ''));

export const HttpGemstoneList = gameRequest<[], Reply & { gem: GemListPart }>(ProtoCmd.CmdGemList);
export const HttpGemstoneWear = gameRequest<[planId: Id, uid: string], Changed>(
  ProtoCmd.CmdGemWear,
  (planId, uid) => ({ planId, uid }),
);
export const HttpGemstoneRemove = gameRequest<[planId: Id, typeId: Id, slotId: Id], Changed>(
  ProtoCmd.CmdGemRemoval,
  (planId, typeId, slotId) => ({ planId, typeId: String(typeId), slotId }),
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
export const HttpGemstoneSynthesis = gameRequest<
  [gemIds: MergePlan],
  Reply & { syntheticGemList?: Record<string, GemRecord> }
>(ProtoCmd.CmdGemSynthetic, (gemIds) => ({ gemIds }), { update: 'none' });
export const HttpGemstoneSynthesisParams = gameRequest<[], Reply & { params: unknown }>(
  ProtoCmd.CmdGemGetSynthetic_params,
);
export const HttpGemstoneWashing = gameRequest<Place, Changed>(ProtoCmd.CmdGemCleaning, place);
export const HttpGemstoneWashingReturn = gameRequest<Place, Changed>(ProtoCmd.CmdGemCleaningReturn, place);
export const HttpGemstoneReplace = gameRequest(ProtoCmd.CmdGemReplace, place);
