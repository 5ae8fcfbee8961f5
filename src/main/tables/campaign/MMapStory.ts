/*
 * Reads a `Story` row into an id and two translated texts, set by `parsingData` on the instance it
 * returns.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

export class MMapStory {
  id: number;
  title: string;
  content: string;

  parsingData(row: TableRow): this {
    const cells = new CellReader('Story', row);
    this.id = cells.int('_id');
    this.title = cells.translated('title');
    // Read from `desc`, not from a column named like the field.
    this.content = cells.translated('desc');
    return this;
  }
}
