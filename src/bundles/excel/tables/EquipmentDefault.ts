/*
 * Makes one row for every pair of quality and slot, with the same attack for all slots of a
 * quality.
 */
import { pieceAttack, qualities, slots } from '#bundles/excel/gear';
import { table } from '#bundles/excel/table';

/**
 * Quality 3 and slot 2 give id 32; ids stay unique only while slots are below 10.
 */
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
