import type { TaskState, TierClaims } from '#main/net/contracts/tasks';
import type { Call } from '#server/Call';
import type { Deed } from '#server/deeds/Deed';
import type { Goal } from '#server/deeds/goals';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';

interface Tier {
  _id: string | number;
  activityValue: number;
  rewards?: unknown;
  itemRewards?: unknown;
}

export const newTask = (): TaskState => ({ count: 0, isFinish: false, isPicked: false });

/** Counts a deed towards a task, up to its target. Without a deed it catches up with the player's state. */
export function advance(
  task: TaskState,
  goal: Goal | undefined,
  target: number,
  player: PlayerState,
  deed?: Deed,
): void {
  if (task.isFinish || !goal) return;
  const needed = target || 1;
  task.count = Math.min(needed, goal(task.count, player, deed));
  task.isFinish = task.count >= needed;
}

/** Marks a finished task as claimed, or refuses. */
export function claimTask(task: TaskState | undefined): asserts task {
  demand(task?.isFinish, ReplyCode.NotPossible, 'The task is not finished');
  claimOnce(task, 'isPicked', true);
}

/** Grants every unclaimed tier that the points reach, provided that the tapped one is among them. */
export function claimTiers(
  call: Call,
  tiers: readonly Tier[],
  tappedId: string,
  { points, claims }: { points: number; claims: TierClaims },
  claimedCode: number = ReplyCode.UsedUp,
): void {
  const reached = tiers.filter(({ activityValue }) => numberOf(activityValue) <= points);
  const isReached = reached.some(({ _id }) => String(_id) === tappedId);
  demand(isReached, ReplyCode.Locked, `Tier ${tappedId} is not reached`);
  demand(!claims[tappedId], claimedCode, `Tier ${tappedId} was claimed before`);
  for (const tier of reached.filter(({ _id }) => !claims[_id])) {
    claims[tier._id] = call.clock.now;
    grant(call, [...call.tables.stacks(tier, 'itemRewards'), ...call.tables.stacks(tier, 'rewards')]);
  }
}
