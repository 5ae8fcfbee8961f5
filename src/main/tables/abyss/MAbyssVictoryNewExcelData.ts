/*
 * Reads a row's id and its list of rewards.
 */
import type { AbyssReward } from '#main/tables/abyss/AbyssRewards';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** First-clear rewards of a layer. */
export class MAbyssVictoryNewExcelData {
  id: number;
  reward: readonly AbyssReward[];

  parsingData(row: TableRow): this {
    const cells = new CellReader('AbyssVictoryNew', row);
    this.id = cells.int('_id');
    // The type argument is checked only at compile time; counts may be strings, which `addRewards`
    // converts when summing.
    this.reward = cells.objects<AbyssReward>('reward');
    return this;
  }
}
