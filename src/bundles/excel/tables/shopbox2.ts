import { chests, qualityNames } from '#bundles/excel/draws';
import { table } from '#bundles/excel/table';

/** The odds that the radiant chest shows. */
export default table(
  'shopbox2',
  chests[1]!.odds.flatMap((weight, i) =>
    weight > 0 ? [{ _id: i + 1, quality: i + 1, name: qualityNames[i], weight }] : [],
  ),
);
