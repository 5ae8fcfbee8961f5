import { table } from '#bundles/excel/table';
import { pieceAttack, qualities, slots } from '#bundles/excel/things/gear';

export default table(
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
