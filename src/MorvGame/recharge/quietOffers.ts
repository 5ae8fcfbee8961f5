import { SPlayer } from '#main/player/SPlayer';

/** Returns whether there was still something to offer. */
type Open = () => boolean;

/** By name, so that an offer waits only once. */
const waiting = new Map<string, { playerId: number; open: Open }>();

/**
 * Keeps an offer that opens by itself until the player returns to the city from another page. A defeat is then
 * followed by what helps for free, and a success by its own celebration.
 */
export function offerLater(name: string, open: Open): void {
  waiting.set(name, { playerId: SPlayer.Inst.id, open });
}

/** Opens the offer that has waited longest and still holds, and returns whether there was one. */
export function openWaitingOffer(): boolean {
  for (const [name, { playerId, open }] of waiting) {
    waiting.delete(name);
    if (playerId === SPlayer.Inst.id && open()) return true;
  }
  return false;
}
