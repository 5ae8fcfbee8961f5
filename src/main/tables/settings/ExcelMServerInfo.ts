/*
 * Turns rows into MServerInfo entries. Keys are numbers here, matching the id that the entry reads
 * as an integer.
 */
import { MServerInfo } from '#main/tables/settings/MServerInfo';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The names of the game servers. */
export class ExcelMServerInfo extends RowTable<number, MServerInfo> {
  static readonly Inst = new ExcelMServerInfo();

  protected read(row: TableRow): MServerInfo {
    return new MServerInfo().parsingData(row);
  }
}
