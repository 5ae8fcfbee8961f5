/*
 * Keeps the id of each chapter and stores its name as title and its article as desc, for use as a
 * story table.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { chapters } from '#bundles/excel/world/campaign';

const storyTable = table(
  'Story',
  chapters.map(({ id, name, article }) => ({ _id: id, title: name, desc: article })),
);

export default storyTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Story: ColumnsOf<typeof storyTable>;
  }
}
