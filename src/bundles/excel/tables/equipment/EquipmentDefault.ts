/*
 * Crosses every quality with every slot to give one default piece each. The id is quality * 10 +
 * slot, so quality 3 in slot 2 is 32, while attack depends on quality alone.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { pieceAttack, qualities, slots } from '#bundles/excel/things/gear';

const equipmentDefaultTable = table(
  'EquipmentDefault',
  qualities.flatMap((quality) =>
    slots.map((slot) => ({
      _id: quality * 10 + slot,
      quality,
      type: slot,
      basicAttack: pieceAttack(1, quality),
    })),
  ),
);

export default equipmentDefaultTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipmentDefault: ColumnsOf<typeof equipmentDefaultTable>;
  }
}
