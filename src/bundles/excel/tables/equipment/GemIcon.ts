/*
 * Gives each gem quality from 1 to 8 an icon name ending in that quality, such as Icon_gem3.
 */
import { type ColumnsOf, curve, table } from '#bundles/excel/table';

const gemIconTable = table(
  'GemIcon',
  curve(1, 8, (quality) => ({ _id: quality, gemIcon: `Icon_gem${quality}` })),
);

export default gemIconTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GemIcon: ColumnsOf<typeof gemIconTable>;
  }
}
