/*
 * Names the three halls of honor in Chinese and English, under the fixed ids 1 to 3.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';

const hallOfHonorTable = table('HallOfHonor', [
  { _id: 1, name: text('关卡之王', 'King of the Campaign') },
  { _id: 2, name: text('最强战力', 'The Mightiest') },
  { _id: 3, name: text('深渊行者', 'Abyss Walker') },
]);

export default hallOfHonorTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    HallOfHonor: ColumnsOf<typeof hallOfHonorTable>;
  }
}
