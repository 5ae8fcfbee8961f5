import type { World } from '#server/Call';
import { currentRun, type Run } from '#server/events/schedule';
import type { PlayerState } from '#server/player/PlayerState';

/** The skills take turns. */
export function championshipOf({ number }: Run, { tables }: World) {
  const types = tables.rows('LimitRankType');
  return types.at(number % types.length);
}

/** Returns the board of the player's current championship, if that is of the rank type. */
export function championshipBoardNamed(typ: string, player: PlayerState, world: World): string | undefined {
  const run = currentRun('limitChallenge', player, world);
  return run && String(championshipOf(run, world)?._id) === typ ? run.id : undefined;
}
