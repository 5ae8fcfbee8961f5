/*
 * Lets taskRows derive the task rows from the whole heroCarnival definition, so tasks are changed
 * there and not here.
 */
import { heroCarnival, taskRows } from '#bundles/excel/offers/carnivals';
import { type ColumnsOf, table } from '#bundles/excel/table';

const heroCarnivalTaskTable = table('HeroCarnivalTask', taskRows(heroCarnival));

export default heroCarnivalTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    HeroCarnivalTask: ColumnsOf<typeof heroCarnivalTaskTable>;
  }
}
