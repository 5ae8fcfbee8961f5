/** What the pass's screens read from its record and its tables. */

import { priceText } from '#game/recharge/prices';
import { GameMgr } from '#game/social/GameMgr';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { paidTracks } from '#main/player/progress/battlePass';
import { battlePassConfig, battlePassLevelConfig } from '#main/tables/initConfig';

/** The advanced track or the luxury one. */
export type PaidTrack = '1' | '2';

export const PAID_TRACKS: readonly PaidTrack[] = ['1', '2'];

export const currentPass = (): BattlePassRecord | undefined => GameMgr.Instance.battlePass;

export const isBought = (track: PaidTrack): boolean => !!currentPass()?.[paidTracks[track].owned];

export const priceRow = (track: PaidTrack) => battlePassLevelConfig.GetConfig(paidTracks[track].product);

export const trackPrice = (track: PaidTrack): string => priceText(priceRow(track));

const thresholdOf = (level: number): number => battlePassConfig.GetConfig(level)?.mjExp ?? 0;

/** Returns the experience earned within the current level, and what the level takes. */
export function levelProgress({ level, exp }: BattlePassRecord): { earned: number; span: number } {
  const from = thresholdOf(Number(level));
  return { earned: exp - from, span: thresholdOf(Number(level) + 1) - from };
}

/** Past the top level, experience accumulates towards the season's one reset. */
export function resetState({ exp, resetCount }: BattlePassRecord): 'none' | 'accumulating' | 'ready' {
  const [top, reset] = battlePassConfig.GetArrConfig().slice(-2);
  if (resetCount === 1 || !reset || exp < top.mjExp) return 'none';
  return exp >= reset.mjExp ? 'ready' : 'accumulating';
}
