/*
 * Holds the id, display name, log prefix and status of a server, filled from one table row by
 * parsingData.
 */
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One game server as players see it. */
export class MServerInfo {
  id: number;
  name: string;
  prefixLog: string;
  status: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('ServerInfo', row);
    this.id = cells.int('_id');
    // An empty translation counts as missing because of `||`, so the player sees the general
    // new-server caption instead of a blank name.
    this.name = cells.translated('name') || textByIndex(Caption.newServer);
    this.prefixLog = cells.text('prefix_log');
    this.status = cells.int('status');
    return this;
  }
}
