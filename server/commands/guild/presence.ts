import { MINUTE } from '#main/core/time/seconds';
import { family } from '#server/family';
import { countRunningTime, sight } from '#server/guild/presence';

const TICK = 10 * MINUTE;

export default family({
  deadlines: {
    runningTime: {
      // Counted from now, so that the time in which the server was off is left out.
      next: (after, { clock }) => Math.max(after, clock.now) + TICK,
      settle: (_, call) => void countRunningTime(call, TICK),
    },
  },
  loggedIn: (call) => sight(call, call.player.account),
});
