/*
 * Reads the rows of the phantom mode into records with string keys.
 */
import { MPhantomLevel } from '#main/tables/MPhantomLevel';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The levels of the phantom mode. */
export class ExcelMPhantomLevel extends RowTable<string, MPhantomLevel> {
  static readonly Inst = new ExcelMPhantomLevel();

  /**
   * A row count, which equals the highest level number only if levels run from 1 without gaps.
   */
  get maxLevel(): number {
    return this.rows.length;
  }

  protected read(row: TableRow): MPhantomLevel {
    return new MPhantomLevel().parsingData(row);
  }
}
