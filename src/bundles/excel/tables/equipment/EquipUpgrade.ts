import { round2 } from '#bundles/excel/balance';
import { type ColumnsOf, curve, type Text, table } from '#bundles/excel/table';
import { lastSlotLevel, slotAttack } from '#bundles/excel/things/gear';

/** The cost of each slot level, and the attack the slot adds at that level. */
const equipUpgradeTable = table(
  'EquipUpgrade',
  curve(1, lastSlotLevel, (level) => ({
    _id: level,
    coinCost: round2(50 * 1.045 ** (level - 1)),
    itemCost: 1 + Math.floor(level / 8),
    attackValue: slotAttack(level),
  })),
);

export default equipUpgradeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipUpgrade: ColumnsOf<typeof equipUpgradeTable> & { price?: Text };
  }
}
