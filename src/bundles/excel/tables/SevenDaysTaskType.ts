/*
 * Exports the rows that taskTexts yields for 'value' as a table.
 */
import { table } from '#bundles/excel/table';
import { taskTexts } from '#bundles/excel/tasks';

export default table('SevenDaysTaskType', taskTexts('value'));
