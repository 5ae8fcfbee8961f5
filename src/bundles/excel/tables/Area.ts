/*
 * Makes one row for each campaign chapter, so names and articles are changed in `campaign`.
 */
import { chapters } from '#bundles/excel/campaign';
import { table } from '#bundles/excel/table';

export default table(
  'Area',
  chapters.map(({ id, name, article }) => ({ _id: id, name, article })),
);
