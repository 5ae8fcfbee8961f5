/*
 * Supplies the row reader of a number-keyed table of story pages, shared through one static
 * instance.
 */
import { MMapStory } from '#main/tables/MMapStory';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The story pages. */
export class ExcelMMapStory extends RowTable<number, MMapStory> {
  static readonly Inst = new ExcelMMapStory();

  protected read(row: TableRow): MMapStory {
    return new MMapStory().parsingData(row);
  }
}
