import { curve, table } from '#bundles/excel/table';

export default table(
  'GemIcon',
  curve(1, 8, (quality) => ({ _id: quality, gemIcon: `Icon_gem${quality}` })),
);
