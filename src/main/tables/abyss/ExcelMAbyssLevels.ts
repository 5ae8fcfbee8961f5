import { MAbyssLevelsExcelData } from '#main/tables/abyss/MAbyssLevelsExcelData';
import { drawWeighted } from '#main/tables/store/drawWeighted';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

const SLOTS = ['monster1', 'monster2', 'monster3'] as const;

/** The ordinary enemies of the abyss. */
export class ExcelMAbyssLevels extends RowTable<number, MAbyssLevelsExcelData> {
  static readonly Inst = new ExcelMAbyssLevels();

  /** Draws one monster per enemy slot, omitting slots with no weight. */
  getThreeEnemies(): number[] {
    return SLOTS.flatMap((slot) => drawWeighted(this.rows, (row) => row[slot])?.id ?? []);
  }

  protected read(row: TableRow): MAbyssLevelsExcelData {
    return new MAbyssLevelsExcelData().parsingData(row);
  }
}
