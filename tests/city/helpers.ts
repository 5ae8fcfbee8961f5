import type { LevelRecord } from '#main/player/records';
import type { PlayerState } from '#server/player/PlayerState';
import { enterCity, type Fight, type FightOptions } from '#tests/battle/fight';
import { shown, tap, textOf } from '#tests/engine/headless';

export const shownText = (path: string): string | undefined => {
  const node = shown(path);
  return node && textOf(node);
};

/** Taps a visible node, and lets animations and replies finish. */
export function press(city: Fight, path: string): void {
  const node = shown(path);
  if (!node) throw new Error(`"${path}" is not shown`);
  tap(node);
  city.run(0.8);
}

/** A won level whose boxes are all closed, unless `result` says otherwise. */
export const resultOf = (levelId: number, result: Partial<LevelRecord> = {}): LevelRecord => ({
  levelId,
  time: 300,
  hpRate: 100,
  pipeCount: 20,
  passCount: 1,
  pickReward1: false,
  pickReward2: false,
  pickReward3: false,
  ...result,
});

/** Logs in a player who has passed this many levels and has these results. */
export async function cityOf(
  passed: number,
  results: readonly LevelRecord[] = [],
  build?: FightOptions['build'],
): Promise<Fight> {
  const withResults = (player: PlayerState) => {
    for (const result of results) player.character.pve[result.levelId] = result;
  };
  const city = await enterCity({
    level: passed + 1,
    build(player, world) {
      withResults(player);
      build?.(player, world);
    },
  });
  city.run(0.5);
  return city;
}
