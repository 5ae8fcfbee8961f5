/*
 * Holds the wall skins for lookup by id, by item or as a whole, and clears the table ahead of each
 * load.
 */
import { ExcelWallSkinData } from '#main/tables/ExcelWallSkinData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The skins of the wall. */
export class ExcelWallSkin extends RowTable<string, ExcelWallSkinData> {
  static readonly Inst = new ExcelWallSkin();

  parsingJsonData(rows: readonly TableRow[]): void {
    this.clear();
    super.parsingJsonData(rows);
  }

  getExcelWallSkinDataByKey(id: string): ExcelWallSkinData | undefined {
    return this.map.get(id);
  }

  /**
   * Scans the rows in order, so the first skin with this item wins. No match gives null, while the
   * lookup by id gives undefined.
   */
  getExcelWallSkinDataByWallItem(item: string): ExcelWallSkinData | null {
    return this.rows.find(({ wallItem }) => wallItem === item) ?? null;
  }

  getAllWallSkinData(): ReadonlyMap<string, ExcelWallSkinData> {
    return this.map;
  }

  getAllWallSkinList(): readonly ExcelWallSkinData[] {
    return this.rows;
  }

  protected read(row: TableRow): ExcelWallSkinData {
    return new ExcelWallSkinData().parsingData(row);
  }
}
