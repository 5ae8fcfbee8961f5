/*
 * Presents the campaign's chapters as stories, with the article as the text.
 */
import { chapters } from '#bundles/excel/campaign';
import { table } from '#bundles/excel/table';

export default table(
  'Story',
  chapters.map(({ id, name, article }) => ({ _id: id, title: name, desc: article })),
);
