import { MAbyssLevelsExcelData } from '#main/tables/abyss/MAbyssLevelsExcelData';
import { drawWeighted } from '#main/tables/store/drawWeighted';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

const SLOTS = ['monster1', 'monster2', 'monster3'] as const;

/** The ordinary enemies of the abyss. */
export class ExcelMAbyssLevels extends RowTable<number, MAbyssLevelsExcelData> {
  static readonly Inst = new ExcelMAbyssLevels();

  /** The list ids of all monsters that a layer can draw. */
  get ids(): number[] {
    return [...this.map.keys()];
  }

  /** Draws one monster per enemy slot, omitting slots with no weight. */
  getThreeEnemies(): number[] {
    return SLOTS.flatMap((slot) => drawWeighted(this.rows, (row) => row[slot])?.id ?? []);
  }

  protected read(row: TableRow): MAbyssLevelsExcelData {
    return new MAbyssLevelsExcelData().parsingData(row);
  }
}
