/*
 * Reads a sound row once, in the constructor, into readonly fields. The type stays text, so
 * compare it with '3', not 3.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The audio clip of one sound. */
export class MSoundExcelData {
  readonly id: string;
  readonly filename: string;
  readonly type: string;

  constructor(row: TableRow) {
    const cells = new CellReader('MusicSound', row);
    this.id = cells.text('_id');
    this.filename = cells.text('filename');
    this.type = cells.text('type');
  }
}
