import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';

const battlePassLevelTable = table('BattlePassLevel', [
  { _id: 1001, name: text('进阶通行证', 'Advanced Pass'), drValue: 800, ...price(30) },
  { _id: 1002, name: text('豪华通行证', 'Luxury Pass'), drValue: 1200, ...price(68) },
]);

export default battlePassLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    BattlePassLevel: ColumnsOf<typeof battlePassLevelTable>;
  }
}
