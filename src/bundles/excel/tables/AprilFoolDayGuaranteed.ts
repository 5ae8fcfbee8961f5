/*
 * Sets rewards at an `extractNum` of 10, 30 and 60, rising from diamonds to an orange gem.
 */
import { gives } from '#bundles/excel/goods';
import { table } from '#bundles/excel/table';

export default table('AprilFoolDayGuaranteed', [
  { _id: 1, extractNum: 10, rewards: gives({ diamonds: 100 }) },
  { _id: 2, extractNum: 30, rewards: gives({ purpleGems: 1 }) },
  { _id: 3, extractNum: 60, rewards: gives({ orangeGems: 1 }) },
]);
