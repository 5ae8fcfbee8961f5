import { giftsBy } from '#bundles/excel/goods';
import { table } from '#bundles/excel/table';

/** Boxes for how often the wish tree was cleared. */
export default table(
  'WorldTreeTotal',
  giftsBy('drawNum', {
    1: { gemKeys: 5 },
    3: { fineGemKeys: 3 },
    6: { purpleGems: 2 },
    10: { orangeGems: 1, diamonds: 500 },
  }),
);
