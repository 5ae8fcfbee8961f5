/** How long members have been away. Time in which the server was off doesn't count, since nobody could log in. */
import type { RealmCall } from '#server/Call';
import { lastSeen } from '#server/guild/views';
import { collection } from '#server/store/collection';
import { unlessDamaged } from '#server/store/DamagedRecord';

/** How long the realm has been running, in seconds. */
const runningTime = collection<{ total: number }>('runningTime', {
  isSound: ({ total }) => Number.isSafeInteger(total),
});
/** What the running time was when each player was last online. */
const sightings = collection<{ at: number }>('sightings');

const TOTAL = 'total';

const totalOf = (call: RealmCall): number =>
  unlessDamaged(() => call.shared(runningTime).look(TOTAL))?.total ?? 0;

export function countRunningTime(call: RealmCall, seconds: number): void {
  const time = call.shared(runningTime).get(TOTAL) ?? call.shared(runningTime).put(TOTAL, { total: 0 });
  time.total += seconds;
  for (const account of call.online) sight(call, account);
}

export const sight = (call: RealmCall, account: string): void =>
  void call.shared(sightings).put(account, { at: totalOf(call) });

/** Returns for how many seconds the server has run since the player was last online. */
export function awayFor(call: RealmCall, account: string): number {
  const seen = unlessDamaged(() => call.shared(sightings).look(account))?.at ?? 0;
  // Whoever plays without a connection is only seen by the first command of each day.
  return Math.min(totalOf(call) - seen, call.clock.now - lastSeen(call, account));
}
