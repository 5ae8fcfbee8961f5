import { table } from '#bundles/excel/table';
import { chapters } from '#bundles/excel/world/campaign';

export default table(
  'Area',
  chapters.map(({ id, name, article }) => ({ _id: id, name, article })),
);
