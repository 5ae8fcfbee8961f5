/*
 * Builds the rows for the totals from the same `gemCarnival` as the tasks.
 */
import { gemCarnival, totalRows } from '#bundles/excel/carnivals';
import { table } from '#bundles/excel/table';

export default table('GemCarnivalTotal', totalRows(gemCarnival));
