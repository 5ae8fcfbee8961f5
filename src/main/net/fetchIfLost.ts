import { gameEvents } from '#engine/EventBus';
import { NO_REPLY } from '#main/net/http/noReply';

/**
 * Returns the failure handler of a claim that the player's record doesn't hold. If the answer was lost, the server may
 * have paid, so `fetch` runs once the record has arrived.
 */
export const fetchIfLost =
  (fetch: () => void) =>
  (code: number): void => {
    if (code === NO_REPLY) gameEvents.once('newDay', () => fetch());
  };
