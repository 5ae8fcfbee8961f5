/*
 * Supplies the row reader for a number-keyed table of story pages; `read` fills a new record from
 * its row.
 */
import { MMapStory } from '#main/tables/campaign/MMapStory';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The story pages. */
export class ExcelMMapStory extends RowTable<number, MMapStory> {
  static readonly Inst = new ExcelMMapStory();

  protected read(row: TableRow): MMapStory {
    return new MMapStory().parsingData(row);
  }
}
