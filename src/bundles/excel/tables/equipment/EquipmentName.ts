/*
 * Joins grade names and slot names into one text table. Grade ids count from 1 by position, so
 * reordering the grades gives existing ids other names.
 */
import { type ColumnsOf, texts } from '#bundles/excel/table';
import { grades, slotNames, slots } from '#bundles/excel/things/gear';

/** The two parts of an equipment name. */
const equipmentNameTable = texts('EquipmentName', [
  ...grades.map((name, i) => ({ _id: `grade${i + 1}`, name })),
  ...slots.map((slot) => ({ _id: `slot${slot}`, name: slotNames[slot] })),
]);

export default equipmentNameTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipmentName: ColumnsOf<typeof equipmentNameTable>;
  }
}
