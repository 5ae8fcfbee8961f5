import { table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

export default table(
  'AprilFoolDayGuaranteed',
  giftsBy('extractNum', {
    10: { diamonds: 100 },
    30: { purpleGems: 1 },
    60: { orangeGems: 1 },
  }),
);
