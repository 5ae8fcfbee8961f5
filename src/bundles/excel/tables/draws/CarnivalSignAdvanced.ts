import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';

/** The paid tracks of the seven-day sign-ins. */
const passes = [
  ['SD1001', '周签到进阶', 'Weekly Sign-in Pass'],
  ['GC1001', '宝石狂欢进阶', 'Gem Carnival Pass'],
  ['HC1001', '英雄狂欢进阶', 'Hero Carnival Pass'],
] as const;

const carnivalSignAdvancedTable = table(
  'CarnivalSignAdvanced',
  passes.map(([_id, cn, en]) => ({
    _id,
    name: text(cn, en),
    drValue: 600,
    ...price(30),
    androidCost: price(30).cost,
  })),
);

export default carnivalSignAdvancedTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    CarnivalSignAdvanced: ColumnsOf<typeof carnivalSignAdvancedTable>;
  }
}
