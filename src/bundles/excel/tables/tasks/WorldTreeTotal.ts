import { table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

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
