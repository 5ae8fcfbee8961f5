/*
 * Loads debuffs through the MPhantomBuff class that buffs use too. Only the kind passed in read
 * tells them apart; the entry itself does not store it.
 */
import { MPhantomBuff, PhantomBuffKind } from '#main/tables/phantom/MPhantomBuff';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The debuffs of phantom bosses. */
export class ExcelMPhantomDebuff extends RowTable<string, MPhantomBuff> {
  static readonly Inst = new ExcelMPhantomDebuff();

  protected read(row: TableRow): MPhantomBuff {
    return new MPhantomBuff().parsingData(row, PhantomBuffKind.Debuff);
  }
}
