/*
 * Turns rows into MPhantomMonster entries keyed by text id. The shared Inst holds them, and each
 * entry parses its own cells.
 */
import { MPhantomMonster } from '#main/tables/phantom/MPhantomMonster';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The bosses of the phantom mode. */
export class ExcelMPhantomMonster extends RowTable<string, MPhantomMonster> {
  static readonly Inst = new ExcelMPhantomMonster();

  protected read(row: TableRow): MPhantomMonster {
    return new MPhantomMonster().parsingData(row);
  }
}
