/*
 * Exports the table that fundTable builds for this name; the rows are not defined here.
 */
import { fundTable } from '#bundles/excel/funds';

export default fundTable('MageFoundation1');
