import { type AbyssRewards, addRewards } from '#main/tables/abyss/AbyssRewards';
import { MAbyssVictoryNewExcelData } from '#main/tables/abyss/MAbyssVictoryNewExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** First-clear rewards of the abyss: ten rows that repeat every ten layers. */
export class ExcelMAbyssVictoryNew extends RowTable<number, MAbyssVictoryNewExcelData> {
  static readonly Inst = new ExcelMAbyssVictoryNew();

  /** Returns the rewards of all layers above `record` up to `reached`, or undefined if there are none. */
  getRewards(reached: number, record: number): AbyssRewards | undefined {
    if (reached <= record) return undefined;
    const sum: AbyssRewards = {};
    for (let layer = record + 1; layer <= reached; layer++) {
      addRewards(sum, this.map.get(((layer - 1) % 10) + 1)?.reward ?? []);
    }
    return sum;
  }

  protected read(row: TableRow): MAbyssVictoryNewExcelData {
    return new MAbyssVictoryNewExcelData().parsingData(row);
  }
}
