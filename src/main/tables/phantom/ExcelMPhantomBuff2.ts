import { MPhantomBuff, PhantomBuffKind } from '#main/tables/phantom/MPhantomBuff';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The second buffs of phantom bosses. Their texts are shown verbatim. */
export class ExcelMPhantomBuff2 extends RowTable<string, MPhantomBuff> {
  static readonly Inst = new ExcelMPhantomBuff2();

  protected read(row: TableRow): MPhantomBuff {
    return new MPhantomBuff().parsingData(row, PhantomBuffKind.Buff2);
  }
}
