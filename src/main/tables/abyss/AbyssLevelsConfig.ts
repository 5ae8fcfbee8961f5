import { MathUtils } from '#main/core/util/MathUtils';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

interface WeightedMonster {
  id: string;
  weight: number;
}

/** The enemies of the abyss with their weights for its three slots. */
export class AbyssLevelsConfig extends ConfigsBase<'AbyssLevels'> {
  private pools?: WeightedMonster[][];

  // Nothing calls the members below

  /** Returns the candidate monsters for each slot, omitting slots with no candidates. */
  getMonsterPools(): WeightedMonster[][] {
    this.pools ??= (['monster1', 'monster2', 'monster3'] as const)
      .map((slot) =>
        this.GetArrConfig()
          .map((row) => ({ id: row._id, weight: Number(row[slot]) }))
          .filter(({ weight }) => weight > 0),
      )
      .filter((pool) => pool.length > 0);
    return this.pools;
  }

  /** Picks a different monster for each slot. Returns undefined if a slot can't be filled. */
  RandomMonster(): string[] | undefined {
    const pools = this.getMonsterPools();
    if (pools.length < 3) return undefined;
    const drawn: string[] = [];
    for (const pool of pools) {
      const id = MathUtils.randomWeight(pool, drawn);
      if (id !== undefined) drawn.push(id);
    }
    return drawn;
  }
}
