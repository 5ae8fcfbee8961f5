/*
 * Takes the whole table from `fundTable`, which gets only the table's name.
 */
import { fundTable } from '#bundles/excel/funds';

export default fundTable('GuardFoundation1');
