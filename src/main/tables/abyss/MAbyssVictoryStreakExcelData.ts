/*
 * Reads a layer's reward list for the table of run rewards.
 */
import type { AbyssReward } from '#main/tables/abyss/AbyssRewards';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** Rewards for a run that reaches a layer. */
export class MAbyssVictoryStreakExcelData {
  /** The layer. */
  id: number;
  /**
   * Comes on top of the rewards of lower layers, because `ExcelMAbyssVictoryStreak` sums the rows
   * up to the layer reached.
   */
  reward: readonly AbyssReward[];

  parsingData(row: TableRow): this {
    const cells = new CellReader('AbyssVictoryStreak', row);
    this.id = cells.int('_id');
    this.reward = cells.objects<AbyssReward>('reward');
    return this;
  }
}
