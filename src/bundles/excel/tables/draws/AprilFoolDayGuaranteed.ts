/*
 * Hands giftsBy three gifts keyed by 10, 30 and 60 extractions, and adds the resulting table's
 * columns to the shared Tables interface.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

const aprilFoolDayGuaranteedTable = table(
  'AprilFoolDayGuaranteed',
  giftsBy('extractNum', {
    10: { diamonds: 100 },
    30: { purpleGems: 1 },
    60: { orangeGems: 1 },
  }),
);

export default aprilFoolDayGuaranteedTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AprilFoolDayGuaranteed: ColumnsOf<typeof aprilFoolDayGuaranteedTable>;
  }
}
