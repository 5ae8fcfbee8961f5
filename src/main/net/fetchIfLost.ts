import { gameEvents } from '#engine/EventBus';
import { NO_REPLY } from '#main/net/http/noReply';

/**
 * Call it when a claim has failed that the player's record doesn't hold. If the answer was lost, the server may have
 * paid, so `fetch` runs once the record has arrived.
 */
export function fetchIfLost(code: number, fetch: () => void): void {
  if (code === NO_REPLY) gameEvents.once('newDay', () => fetch());
}
