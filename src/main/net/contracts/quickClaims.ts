/*
 * Declares a single request for quick claims, whose `type` selects what is claimed.
 */
import { contract } from '#main/net/contract';
import { whole } from '#main/net/shape';

/** What "global_quickPicked" claims. */
export enum QuickClaim {
  /**
   * The later members count on from here, so `Workshops` is 3, the upper bound of `type` below. A
   * fourth member needs that bound raised too.
   */
  LevelBoxes = 1,
  DailyTasks,
  Workshops,
}

export const quickClaimContracts = {
  global_quickPicked: contract({ type: whole(1, 3), levelId: whole() }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof quickClaimContracts> {}
}
