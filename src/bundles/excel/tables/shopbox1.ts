import { chests, qualityNames } from '#bundles/excel/draws';
import { table } from '#bundles/excel/table';

/** The odds that the common chest shows. */
export default table(
  'shopbox1',
  chests[0]!.odds.flatMap((weight, i) =>
    weight > 0 ? [{ _id: i + 1, quality: i + 1, name: qualityNames[i], weight }] : [],
  ),
);
