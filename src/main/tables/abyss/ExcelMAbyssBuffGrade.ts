import { randomInt } from '#engine/random';
import { MAbyssBuffGradeExcelData } from '#main/tables/abyss/MAbyssBuffGradeExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The affixes of the abyss. */
export class ExcelMAbyssBuffGrade extends RowTable<number, MAbyssBuffGradeExcelData> {
  static readonly Inst = new ExcelMAbyssBuffGrade();

  /** Draws three distinct affixes, or fewer if the table has fewer. */
  getThreeBuffGrade(): number[] {
    const left = [...this.map.keys()];
    const drawn: number[] = [];
    while (drawn.length < 3 && left.length > 0) drawn.push(...left.splice(randomInt(0, left.length), 1));
    return drawn;
  }

  protected read(row: TableRow): MAbyssBuffGradeExcelData {
    return new MAbyssBuffGradeExcelData().parsingData(row);
  }
}
