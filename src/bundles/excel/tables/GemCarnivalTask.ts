/*
 * Builds the task rows from the shared `gemCarnival` definition, which `GemCarnivalTotal` uses
 * too.
 */
import { gemCarnival, taskRows } from '#bundles/excel/carnivals';
import { table } from '#bundles/excel/table';

export default table('GemCarnivalTask', taskRows(gemCarnival));
