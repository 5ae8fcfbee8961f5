import { SPlayer } from '#main/player/SPlayer';

/** By panel, so that an offer waits only once. */
const waiting = new Map<string, { playerId: number; open: () => void }>();

/**
 * Keeps an offer that opens by itself until the player returns to the city from another page. A defeat is then
 * followed by what helps for free, and a success by its own celebration.
 */
export function offerLater(panel: string, open: () => void): void {
  waiting.set(panel, { playerId: SPlayer.Inst.id, open });
}

/** Opens the offer that has waited longest, and returns whether there was one. */
export function openWaitingOffer(): boolean {
  const [next] = waiting;
  if (!next) return false;
  const [panel, { playerId, open }] = next;
  waiting.delete(panel);
  if (playerId !== SPlayer.Inst.id) return openWaitingOffer();
  open();
  return true;
}
