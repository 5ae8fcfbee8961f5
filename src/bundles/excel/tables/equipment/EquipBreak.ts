import { curve, table } from '#bundles/excel/table';
import { breakAttack, lastSlotLevel, slots } from '#bundles/excel/things/gear';

/** What the breakthroughs of a slot have added so far. The slot's own attack contains it. */
export default table(
  'EquipBreak',
  curve(1, lastSlotLevel / 10, (n) => ({
    _id: n * 10,
    ...Object.fromEntries(slots.map((slot) => [`AttributesType${slot}`, 'basic_atk'])),
    ...Object.fromEntries(slots.map((slot) => [`AttributesTypeValue${slot}`, breakAttack(n * 10)])),
  })),
);
