/*
 * Adds up the rewards of the rows whose layer a run has reached, with `addRewards` merging equal
 * items into one sum.
 */
import { type AbyssRewards, addRewards } from '#main/tables/abyss/AbyssRewards';
import { MAbyssVictoryStreakExcelData } from '#main/tables/abyss/MAbyssVictoryStreakExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** Rewards of one abyss run, by layer reached. */
export class ExcelMAbyssVictoryStreak extends RowTable<number, MAbyssVictoryStreakExcelData> {
  static readonly Inst = new ExcelMAbyssVictoryStreak();

  getRewards(layer: number): AbyssRewards {
    const sum: AbyssRewards = {};
    if (layer <= 0) return sum;
    for (const row of this.rows) {
      // Stopping here relies on rows in ascending id order. With ids 5, 10 and 15, layer 12
      // collects the first two rows.
      if (row.id > layer) break;
      addRewards(sum, row.reward);
    }
    return sum;
  }

  protected read(row: TableRow): MAbyssVictoryStreakExcelData {
    return new MAbyssVictoryStreakExcelData().parsingData(row);
  }
}
