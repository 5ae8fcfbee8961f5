/*
 * Turns each row passed to `read` into a skin record and offers the records by id, as a list or as
 * the whole map.
 */
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';
import { ExcelWallSkinData } from '#main/tables/wall/ExcelWallSkinData';

/** The skins of the wall. */
export class ExcelWallSkin extends FreshTable<string, ExcelWallSkinData> {
  static readonly Inst = new ExcelWallSkin();

  getExcelWallSkinDataByKey(id: string): ExcelWallSkinData | undefined {
    return this.map.get(id);
  }

  getAllWallSkinList(): readonly ExcelWallSkinData[] {
    return this.rows;
  }

  protected read(row: TableRow): ExcelWallSkinData {
    return new ExcelWallSkinData().parsingData(row);
  }

  // Nothing calls the members below

  getExcelWallSkinDataByWallItem(item: string): ExcelWallSkinData | null {
    // Searches the rows in order, so of two skins with the same `wallItem` the first wins. No
    // match gives null, not undefined.
    return this.rows.find(({ wallItem }) => wallItem === item) ?? null;
  }

  getAllWallSkinData(): ReadonlyMap<string, ExcelWallSkinData> {
    return this.map;
  }
}
