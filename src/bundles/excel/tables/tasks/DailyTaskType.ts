import { type ColumnsOf, table } from '#bundles/excel/table';
import { taskTexts } from '#bundles/excel/world/tasks';

const dailyTaskTypeTable = table('DailyTaskType', taskTexts('taskCondition'));

export default dailyTaskTypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DailyTaskType: ColumnsOf<typeof dailyTaskTypeTable>;
  }
}
