import { GameTime } from '#main/core/time/GameTime';
import type { TaskState, TierClaims } from '#main/net/contracts/tasks';

export type TaskFlags = Partial<Record<'isFinish' | 'isPicked', boolean | number>>;

export interface Tier {
  _id: string | number;
  activityValue: number;
}

export const isClaimable = (task: TaskFlags | undefined): boolean => !!task?.isFinish && !task.isPicked;

export const hasClaimable = (tasks: Readonly<Record<string, TaskFlags>> = {}): boolean =>
  Object.values(tasks).some(isClaimable);

/** Sorts into claimable, unfinished and claimed tasks. The order within each group stays. */
export function inClaimOrder<T>(tasks: readonly T[], stateOf: (task: T) => TaskFlags | undefined): T[] {
  const group = (task: T) => {
    const state = stateOf(task);
    if (state?.isPicked) return 2;
    return state?.isFinish ? 0 : 1;
  };
  return tasks.toSorted((a, b) => group(a) - group(b));
}

/** Returns false if the task isn't held or was marked before, so that its points count once. */
export function markPicked(task: TaskState | undefined): boolean {
  if (!task || task.isPicked) return false;
  task.isPicked = true;
  return true;
}

/** The tiers that these points reach and that are still unclaimed. */
export const waitingTiers = (tiers: readonly Tier[], points: number, claims: TierClaims): Tier[] =>
  tiers.filter(({ _id, activityValue }) => activityValue <= points && !claims[_id]);

/** One claim grants every tier that is reached. */
export function stampTiers(tiers: readonly Tier[], points: number, claims: TierClaims): void {
  for (const { _id } of waitingTiers(tiers, points, claims)) claims[_id] = GameTime.Now;
}
