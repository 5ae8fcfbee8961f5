/*
 * Declares the gem commands and merges them into `Commands`. Replacing or removing a gem needs the
 * plan, slot type and socket, whereas washing and locking go by the uid and ignore those fields.
 * Washing replies with a whole gem record, and so does `gem_cleaning_return`.
 */
import { contract, reply } from '#main/net/contract';
import type { LastWash } from '#main/net/contracts/equipment';
import { id, ignored, whole } from '#main/net/shape';
import { mergePlan, planId, slotType } from '#main/net/sharedFields';
import type { GemListPart, GemRecord, Keyed } from '#main/player/records';

/**
 * Sockets count from 1, so 0 is outside the range.
 */
const socket = whole(1, 5);

export const gemContracts = {
  gem_list: contract({}, reply<{ gem: GemListPart }>()),
  gem_wear: contract({ planId, uid: id }, reply<{ gemInfo: GemRecord }>()),
  gem_replace: contract(
    { uid: id, planId, typeId: slotType, slotId: socket },
    reply<{ gemInfo: GemRecord }>(),
  ),
  gem_removal: contract({ planId, typeId: slotType, slotId: socket }, reply<{ gemInfo: GemRecord }>()),
  gem_lockstatus: contract({ uid: id, planId: ignored, typeId: ignored, slotId: ignored }),
  gem_synthetic: contract({ gemIds: mergePlan }, reply<{ syntheticGemList: Keyed<GemRecord> }>()),
  gem_get_synthetic_params: contract({}, reply<{ params: object }>()),
  gem_cleaning: contract(
    { uid: id, planId: ignored, typeId: ignored, slotId: ignored },
    reply<{ gemInfo: GemRecord }>(),
  ),
  gem_cleaning_return: contract(
    { uid: id, planId: ignored, typeId: ignored, slotId: ignored },
    reply<{ gemInfo: GemRecord }>(),
  ),
};

declare module '#main/player/records' {
  interface GemListPart {
    /**
     * The roll is a complete `GemRecord` here, unlike a piece's, which holds only the rolled
     * lines.
     */
    lastWash?: LastWash<GemRecord>;
  }
}

declare module '#main/net/contract' {
  interface Commands extends Family<typeof gemContracts> {}
}
