import { GearTable } from '#main/tables/equipment/GearTable';
import { GemIconExcelData } from '#main/tables/equipment/GemIconExcelData';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

const HIGHEST_QUALITY: AnyRow = { _id: '8', gemIcon: 'Icon_gem8' };

/** Gem icons by quality. */
export class ExcelGemIcon extends GearTable<number, GemIconExcelData> {
  static readonly Inst = new ExcelGemIcon();

  /** Adds a row for the highest quality if the data lacks one. */
  init(rows: readonly AnyRow[]): void {
    super.init(rows.length < 8 ? [...rows, HIGHEST_QUALITY] : rows);
  }

  getGemstonesIconDataById(quality: number): GemIconExcelData | undefined {
    return this.map.get(quality);
  }

  protected read(row: TableRow): GemIconExcelData {
    return new GemIconExcelData(row);
  }

  // Nothing calls the members below

  getAllGemIconExcelData(): ReadonlyMap<number, GemIconExcelData> {
    return this.map;
  }
}
