import type { TaskState, TierClaims } from '#main/net/contracts/tasks';
import type { Call } from '#server/Call';
import type { Deed } from '#server/deeds/Deed';
import type { Goal } from '#server/deeds/goals';
import { type GiftEntry, grantGift } from '#server/player/grantGift';
import { claimOnce } from '#server/player/guards';
import { Kind } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';

type OneOrList<T> = T | readonly T[];

interface TierProgress {
  points: number;
  claims: TierClaims;
}

interface Tier {
  _id: string | number;
  activityValue: number;
  gemRewards?: Partial<GiftEntry>;
  equipRewards?: OneOrList<Partial<GiftEntry> & { uid?: string }>;
  heroRewards?: Partial<GiftEntry>;
  itemRewards?: OneOrList<GiftEntry>;
  rewards?: OneOrList<GiftEntry>;
}

const listOf = <T>(cell: OneOrList<T> | undefined) => [cell ?? []].flat() as T[];

/** Returns what all reward columns of a tier hold. An entry without an id stands for an empty cell. */
function tierRewards(tier: Tier): (Stack & GiftEntry)[] {
  const entries: Partial<GiftEntry>[] = [
    ...listOf(tier.gemRewards).map(({ id, type, quality, count }) => ({
      id: id && `${id}_${type}_${quality}`,
      count,
      rtype: Kind.gem,
    })),
    ...listOf(tier.equipRewards).map(({ id, uid, att1, att2, count }) => ({
      id: id ?? uid,
      att1,
      att2,
      count,
      rtype: Kind.equipment,
    })),
    ...listOf(tier.heroRewards).map(({ id, count }) => ({ id, count, rtype: Kind.hero })),
    ...listOf(tier.itemRewards),
    ...listOf(tier.rewards),
  ];
  return entries.flatMap(({ id, count = 1, rtype, ...rest }) =>
    id ? [{ ...rest, id: String(id), count: numberOf(count), rtype: numberOf(rtype) }] : [],
  );
}

/** Marks every unclaimed tier that the points reach, and returns their rewards. */
export function takeTiers(tiers: readonly Tier[], { points, claims }: TierProgress, now: number) {
  const due = tiers.filter(({ _id, activityValue }) => numberOf(activityValue) <= points && !claims[_id]);
  for (const { _id } of due) claims[_id] = now;
  return due.flatMap(tierRewards);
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

export const isDue = (task: TaskState | undefined): boolean => !!task?.isFinish && !task.isPicked;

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
  progress: TierProgress,
  claimedCode: number = ReplyCode.UsedUp,
): void {
  const tapped = tiers.find(({ _id }) => String(_id) === tappedId);
  const isReached = tapped && numberOf(tapped.activityValue) <= progress.points;
  demand(isReached, ReplyCode.Locked, `Tier ${tappedId} is not reached`);
  demand(!progress.claims[tappedId], claimedCode, `Tier ${tappedId} was claimed before`);
  grantGift(call, takeTiers(tiers, progress, call.clock.now));
}
