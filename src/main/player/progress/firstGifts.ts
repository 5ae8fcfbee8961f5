import { DAY } from '#main/core/time/seconds';
import type { FirstGiftRecord } from '#main/player/shopRecords';

export const FIRST_GIFT_DAYS = [1, 2, 3] as const;

export type FirstGiftDay = (typeof FIRST_GIFT_DAYS)[number];

/** The level that unlocks a tier whose row names none. */
export const FIRST_GIFT_LEVEL = 8;

/** The first day of this tier gives one of its items, by choice. */
export const TIER_WITH_CHOICE = '1003';

/** Returns the latest day that is open. A day opens once the one before it is claimed and its date has come. */
export function claimableDay({ buyTime, pickList = {} }: FirstGiftRecord, today: number): FirstGiftDay {
  if (pickList[3] || (pickList[2] && buyTime + 2 * DAY <= today)) return 3;
  return pickList[1] && buyTime + DAY <= today ? 2 : 1;
}

export function waitsForClaim(record: FirstGiftRecord | null | undefined, today: number): boolean {
  return !!record && !record.pickList?.[claimableDay(record, today)];
}
