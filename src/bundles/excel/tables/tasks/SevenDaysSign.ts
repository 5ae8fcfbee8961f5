import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** The weekly sign-in: the free reward, and the extra one for the pass. */
const days = [
  [gives({ coins: 3000 }), gives({ diamonds: 50 })],
  [gives({ scrolls: 5 }), gives({ scrolls: 15 })],
  [gives({ drawings: 8 }), gives({ gemKeys: 2 })],
  [gives({ diamonds: 50 }), gives({ diamonds: 120 })],
  [gives({ supplies: 1 }), gives({ wallRunes: 5 })],
  [gives({ wallStones: 30 }), gives({ washing: 10 })],
  [gives({ gemKeys: 2 }), gives({ fineGemKeys: 2 })],
];

const sevenDaysSignTable = table(
  'SevenDaysSign',
  days.map(([freeRewards, seniorRewards], i) => ({ _id: i + 1, freeRewards, seniorRewards, fillCheck: 20 })),
);

export default sevenDaysSignTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SevenDaysSign: ColumnsOf<typeof sevenDaysSignTable>;
  }
}
