/*
 * Reads the opening story into records and gives out their texts as a list.
 */
import { MMapFormer } from '#main/tables/campaign/MMapFormer';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The opening story, shown at first login. */
export class ExcelMMapFormer extends RowTable<number, MMapFormer> {
  static readonly Inst = new ExcelMMapFormer();

  /**
   * Keeps the order of the rows and builds a new array at each call.
   */
  getAllContent(): string[] {
    return this.rows.map((row) => row.content);
  }

  protected read(row: TableRow): MMapFormer {
    return new MMapFormer().parsingData(row);
  }
}
