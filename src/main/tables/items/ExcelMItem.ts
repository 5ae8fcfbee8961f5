/*
 * Turns item rows into records that parse themselves, and answers sprite lookups by id from `map`,
 * giving undefined instead of throwing when the id has no record.
 */
import { MItemExcelData } from '#main/tables/items/MItemExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

export class ExcelMItem extends RowTable<string, MItemExcelData> {
  static readonly Inst = new ExcelMItem();

  protected read(row: TableRow): MItemExcelData {
    return new MItemExcelData().parsingData01(row);
  }

  // Nothing calls the members below

  getIconSpriteById(id: string): string | undefined {
    return this.map.get(id)?.getIconSprite();
  }

  getKuangSpriteById(id: string): string | undefined {
    return this.map.get(id)?.getKuangSprite();
  }
}
