import { ExcelWallSkillConsumeData } from '#main/tables/ExcelWallSkillConsumeData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** What the levels of wall skills cost in pieces. */
export class ExcelWallSkillConsume extends RowTable<string, ExcelWallSkillConsumeData> {
  static readonly Inst = new ExcelWallSkillConsume();

  parsingJsonData(rows: readonly TableRow[]): void {
    this.clear();
    super.parsingJsonData(rows);
  }

  getExcelWallSkillDataByKey(level: string): ExcelWallSkillConsumeData | undefined {
    return this.map.get(level);
  }

  protected read(row: TableRow): ExcelWallSkillConsumeData {
    return new ExcelWallSkillConsumeData().parsingData(row);
  }
}
