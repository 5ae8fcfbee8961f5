/*
 * Derives the rows of three paid passes from the sign-in tables they extend. The seniorRewards of
 * a sign table are flattened into one list and valued against the pass's price in diamonds, so
 * editing those rewards also changes drValue here.
 */
import { price } from '#bundles/excel/offers/prices';
import { inDiamonds, valueOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import gemSign from '#bundles/excel/tables/draws/GemCarnivalSign';
import heroSign from '#bundles/excel/tables/draws/HeroCarnivalSign';
import weeklySign from '#bundles/excel/tables/tasks/SevenDaysSign';

/**
 * Feeds the price fields, androidCost and drValue alike, so changing it keeps all three in step.
 */
const YUAN = 30;

/** The paid tracks of the seven-day sign-ins. */
const passes = [
  ['SD1001', '周签到进阶', 'Weekly Check-in Pass', weeklySign],
  ['GC1001', '宝石狂欢进阶', 'Gem Carnival Pass', gemSign],
  ['HC1001', '英雄狂欢进阶', 'Hero Carnival Pass', heroSign],
] as const;

const carnivalSignAdvancedTable = table(
  'CarnivalSignAdvanced',
  passes.map(([_id, cn, en, { rows }]) => ({
    _id,
    name: text(cn, en),
    drValue: valueOf(
      rows.flatMap(({ seniorRewards }) => seniorRewards),
      inDiamonds(YUAN),
    ),
    ...price(YUAN),
    androidCost: price(YUAN).cost,
  })),
);

export default carnivalSignAdvancedTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    CarnivalSignAdvanced: ColumnsOf<typeof carnivalSignAdvancedTable>;
  }
}
