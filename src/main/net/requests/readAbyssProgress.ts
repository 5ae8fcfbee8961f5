import type { AbyssProgress } from '#main/net/contracts/abyss';
import { player } from '#main/player/player';

const COUNTERS = ['abysmCount', 'abysmTodayStart', 'abysmHistoryMax', 'abysmRunStart'] as const;

/** Copies the counters that a reply carries into the player's record. */
export function readAbyssProgress(reply: Partial<AbyssProgress>): void {
  for (const name of COUNTERS) {
    const value = reply[name];
    if (typeof value === 'number') player().hGlobal[name] = value;
  }
}
