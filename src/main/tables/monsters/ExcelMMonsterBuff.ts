/*
 * Supplies the base table with the `read` hook that turns a raw row into a MMonsterBuff, and
 * shares the table through `Inst`.
 */
import { MMonsterBuff } from '#main/tables/monsters/MMonsterBuff';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The monster buffs displayed on the battle screen. */
export class ExcelMMonsterBuff extends RowTable<number, MMonsterBuff> {
  static readonly Inst = new ExcelMMonsterBuff();

  protected read(row: TableRow): MMonsterBuff {
    return new MMonsterBuff().parsingData(row);
  }
}
