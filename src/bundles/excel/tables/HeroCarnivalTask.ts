/*
 * Builds the task rows from `heroCarnival` with the same helper as the gem carnival.
 */
import { heroCarnival, taskRows } from '#bundles/excel/carnivals';
import { table } from '#bundles/excel/table';

export default table('HeroCarnivalTask', taskRows(heroCarnival));
