import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The levels of the battle pass. */
export class BattlePassConfig extends ConfigsBase<'BattlePass'> {
  /** Returns the level reached with the given pass experience. */
  GetConfigByExp(exp: number): ConfigRow<'BattlePass'> | undefined {
    let reached: ConfigRow<'BattlePass'> | undefined;
    for (const id in this.map) {
      if (!(Number(this.map[id].mjExp) <= exp)) break;
      reached = this.map[id];
    }
    return reached;
  }

  // Nothing calls the members below

  /** Counts the rewards of the free track (1) or the paid track up to a level. */
  GetRewardCountByExp(level: number, kind: number): number {
    const column = kind === 1 ? 'msRewards1' : 'msRewards2';
    let count = 0;
    for (const id in this.map) {
      if (Number(id) > level) break;
      count += Number(this.map[id][column]?.[0]?.count ?? 0);
    }
    return count;
  }
}
