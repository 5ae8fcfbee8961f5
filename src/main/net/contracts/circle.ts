/*
 * Declares the fields and reply types of the circle commands and merges them into the shared
 * `Commands` interface. Requests about slots or the shown rune name a plan, while levelling and
 * adding stars apply to no particular plan.
 */
import { contract, reply } from '#main/net/contract';
import { flag, id, whole } from '#main/net/shape';
import { planId } from '#main/net/sharedFields';
import type { CircleRecord } from '#main/player/records';

/** Copies of a rune's item needed to activate it or to add a star. */
export const RUNE_COPIES = 60;
export const HIGHEST_RUNE_STAR = 5;
/** The `runesId` of an empty slot. */
export const NO_RUNE = '0';
export const RUNE_SLOTS = [1, 2, 3] as const;

/**
 * The upper bound is the length of `RUNE_SLOTS`, here 3, so the slots must stay numbered from 1
 * without gaps.
 */
const slotId = whole(1, RUNE_SLOTS.length);
const part = <Field extends keyof CircleRecord>() => reply<Pick<CircleRecord, Field>>();

export const circleContracts = {
  circle_circleInfo: contract({}, reply<{ circle: CircleRecord }>()),
  circle_upgrade: contract({}, part<'circleInfo'>()),
  circle_breakLevel: contract({}, part<'circleInfo'>()),
  circle_runesUpStar: contract({ circleId: id }, part<'runesList'>()),
  circle_select_plan: contract({ planId }),
  circle_runesUsed: contract({ planId, slotId, runesId: id }, part<'useRunes'>()),
  circle_runesRemoved: contract({ planId, slotId }, part<'useRunes'>()),
  circle_runesShow: contract({ planId, runesId: id, isCancel: flag }, part<'showRunes'>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof circleContracts> {}
}
