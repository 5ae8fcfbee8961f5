/*
 * Turns table rows into MPhantomBuff entries keyed by text id. The kind passed in read selects
 * both the source table and how the description is built.
 */
import { MPhantomBuff, PhantomBuffKind } from '#main/tables/phantom/MPhantomBuff';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The first buffs of phantom bosses. */
export class ExcelMPhantomBuff extends RowTable<string, MPhantomBuff> {
  static readonly Inst = new ExcelMPhantomBuff();

  protected read(row: TableRow): MPhantomBuff {
    return new MPhantomBuff().parsingData(row, PhantomBuffKind.Buff);
  }
}
