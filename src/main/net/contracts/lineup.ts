/*
 * Declares the requests that edit a player's lineup and its plans. Those that return data send
 * back just the part of `LineupRecord` they concern, `lineupList` or `lineupPlan`.
 */
import { contract, reply } from '#main/net/contract';
import { id, keyedBy, text, whole } from '#main/net/shape';
import { planId } from '#main/net/sharedFields';
import type { LineupRecord } from '#main/player/records';

/**
 * Serves in `lineup_coreSynthetic` both as the upper bound of `whole` and as the second argument
 * of `keyedBy`, so a change here moves both.
 */
export const CORES_PER_SYNTHESIS = 5;
/** The `type` of the cores in the table "Item". */
export const CORE_TYPE = 666;

const slotId = whole(1, 3);
const glyphs = reply<Pick<LineupRecord, 'lineupList'>>();
const plans = reply<Pick<LineupRecord, 'lineupPlan'>>();

export const lineupContracts = {
  lineup_unLock: contract({ lineupId: id }, glyphs),
  lineup_levelUp: contract({ lineupId: id }, glyphs),
  lineup_useLineup: contract({ planId, lineupId: id, slotId }, plans),
  lineup_removeLineup: contract({ planId, slotId }, plans),
  lineup_selectPlan: contract({ planId }),
  lineup_setPlanName: contract({ planId, name: text(16) }, plans),
  lineup_coreSynthetic: contract({ coreIds: keyedBy(whole(1, CORES_PER_SYNTHESIS), CORES_PER_SYNTHESIS) }),
};

/**
 * Merges the names into `Commands` for the type checker alone and emits no JavaScript. Thanks to
 * `typeof`, a new entry in the table is picked up without an edit here.
 */
declare module '#main/net/contract' {
  interface Commands extends Family<typeof lineupContracts> {}
}
