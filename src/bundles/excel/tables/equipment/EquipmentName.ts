import { texts } from '#bundles/excel/table';
import { grades, slotNames, slots } from '#bundles/excel/things/gear';

/** The two parts that the names of equipment are made of. */
export default texts('EquipmentName', [
  ...grades.map((name, i) => ({ _id: `grade${i + 1}`, name })),
  ...slots.map((slot) => ({ _id: `slot${slot}`, name: slotNames[slot] })),
]);
