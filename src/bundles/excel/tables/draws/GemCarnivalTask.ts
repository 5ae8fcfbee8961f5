/*
 * Lets taskRows derive the task rows from the whole gemCarnival definition, which is where tasks
 * are changed.
 */
import { gemCarnival, taskRows } from '#bundles/excel/offers/carnivals';
import { type ColumnsOf, table } from '#bundles/excel/table';

const gemCarnivalTaskTable = table('GemCarnivalTask', taskRows(gemCarnival));

export default gemCarnivalTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GemCarnivalTask: ColumnsOf<typeof gemCarnivalTaskTable>;
  }
}
