import { table } from '#bundles/excel/table';
import { chapters } from '#bundles/excel/world/campaign';

export default table(
  'Story',
  chapters.map(({ id, name, article }) => ({ _id: id, title: name, desc: article })),
);
