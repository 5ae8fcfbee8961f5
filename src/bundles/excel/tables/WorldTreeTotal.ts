import { gives } from '#bundles/excel/goods';
import { table } from '#bundles/excel/table';

/** Boxes for how often the wish tree was cleared. */
export default table('WorldTreeTotal', [
  { _id: 1, drawNum: 1, rewards: gives({ gemKeys: 5 }) },
  { _id: 2, drawNum: 3, rewards: gives({ fineGemKeys: 3 }) },
  { _id: 3, drawNum: 6, rewards: gives({ purpleGems: 2 }) },
  { _id: 4, drawNum: 10, rewards: gives({ orangeGems: 1, diamonds: 500 }) },
]);
