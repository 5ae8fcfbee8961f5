/*
 * Reads an `Area` row into a chapter's id and its two translated texts, which stay unset until
 * `parsingData` has run.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A chapter of the world map. */
export class MMapArea {
  id: number;
  name: string;
  article: string;

  parsingData(row: TableRow): this {
    const cells = new CellReader('Area', row);
    this.id = cells.int('_id');
    this.name = cells.translated('name');
    this.article = cells.translated('article');
    return this;
  }
}
