/** The rules of the battle pass, for client and server. */
import { DAY } from '#main/core/time/seconds';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';

export const TOP_PASS_LEVEL = 50;

const FREE = { type: '1', rewards: 'freeRewards', claim: 'pickFree', owned: undefined } as const;

/** By the number that the buy buttons carry. */
export const paidTracks = {
  1: { type: '2', rewards: 'msRewards1', claim: 'pickReward1', owned: 'isBuyMs1', product: '1001' },
  2: { type: '3', rewards: 'msRewards2', claim: 'pickReward2', owned: 'isBuyMs2', product: '1002' },
} as const;

export const passTracks = [FREE, paidTracks[1], paidTracks[2]] as const;

export type Track = (typeof passTracks)[number];

export const trackSoldAs = (productId: string) =>
  Object.values(paidTracks).find((each) => each.product === productId);

export const ownsTrack = (pass: BattlePassRecord, { owned }: Track): boolean => !owned || !!pass[owned];

const LATE_FROM = 19 * DAY;
const LAST_UNCOMPENSATED_DAY = 18;
const EXP_PER_MISSED_DAY = 250;

/** Returns the experience that a late purchase adds, or `undefined` if none is offered. */
export function lateBuyerExp({ endTime, isOffset }: BattlePassRecord, now: number): number | undefined {
  const left = endTime - now;
  if (isOffset || left >= LATE_FROM) return undefined;
  return Math.max(EXP_PER_MISSED_DAY * (LAST_UNCOMPENSATED_DAY - Math.floor(left / DAY)), 0);
}

export const levelsToTop = ({ level }: BattlePassRecord): number => TOP_PASS_LEVEL - Number(level);
