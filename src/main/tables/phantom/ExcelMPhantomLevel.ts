/*
 * Turns rows into MPhantomLevel entries and keeps the number of rows as the highest level.
 */
import { MPhantomLevel } from '#main/tables/phantom/MPhantomLevel';
import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/** The levels of the phantom mode. */
export class ExcelMPhantomLevel extends RowTable<string, MPhantomLevel> {
  static readonly Inst = new ExcelMPhantomLevel();

  maxLevel = 0;

  parsingJsonData(rows: readonly AnyRow[]): void {
    super.parsingJsonData(rows);
    // Counts the rows of the latest call, so loading again replaces the value: 30 rows give 30.
    this.maxLevel = rows.length;
  }

  protected read(row: TableRow): MPhantomLevel {
    return new MPhantomLevel().parsingData(row);
  }
}
