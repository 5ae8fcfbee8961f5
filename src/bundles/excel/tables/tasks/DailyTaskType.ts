import { table } from '#bundles/excel/table';
import { taskTexts } from '#bundles/excel/world/tasks';

export default table('DailyTaskType', taskTexts('taskCondition'));
