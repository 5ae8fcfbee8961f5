/*
 * Fills the table with the texts that `taskTexts` makes for the column 'taskCondition'.
 */
import { table } from '#bundles/excel/table';
import { taskTexts } from '#bundles/excel/tasks';

export default table('DailyTaskType', taskTexts('taskCondition'));
