import { type ColumnsOf, curve, numbered, table } from '#bundles/excel/table';
import { breakAttack, lastSlotLevel, slots } from '#bundles/excel/things/gear';

/** Cumulative breakthrough bonus of a slot, in tenths. It is already included in the slot's attack. */
const equipBreakTable = table(
  'EquipBreak',
  curve(1, lastSlotLevel / 10, (n) => ({
    _id: n * 10,
    ...numbered(
      'AttributesType',
      slots.map(() => 'basic_atk'),
    ),
    ...numbered(
      'AttributesTypeValue',
      slots.map(() => 10 * breakAttack(n * 10)),
    ),
  })),
);

export default equipBreakTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipBreak: ColumnsOf<typeof equipBreakTable>;
  }
}
