/*
 * Copies the id, name and article of each chapter into a table and derives the column types from
 * those rows.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { chapters } from '#bundles/excel/world/campaign';

const areaTable = table(
  'Area',
  chapters.map(({ id, name, article }) => ({ _id: id, name, article })),
);

export default areaTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Area: ColumnsOf<typeof areaTable>;
  }
}
