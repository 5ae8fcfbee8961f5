import { MLevelExcelData } from '#main/tables/campaign/MLevelExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The levels of the campaign. */
export class ExcelMLevel extends RowTable<number, MLevelExcelData> {
  static readonly Inst = new ExcelMLevel();

  /** The levels of one chapter, in table order. */
  getDataByAreaId(area: number): MLevelExcelData[] {
    return [...this.map.values()].filter((level) => level.area === area);
  }

  protected read(row: TableRow): MLevelExcelData {
    return new MLevelExcelData().parsingData01(row);
  }
}
