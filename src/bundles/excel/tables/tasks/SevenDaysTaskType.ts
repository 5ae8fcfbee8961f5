import { type ColumnsOf, table } from '#bundles/excel/table';
import { taskTexts } from '#bundles/excel/world/tasks';

const sevenDaysTaskTypeTable = table('SevenDaysTaskType', taskTexts('value'));

export default sevenDaysTaskTypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SevenDaysTaskType: ColumnsOf<typeof sevenDaysTaskTypeTable>;
  }
}
