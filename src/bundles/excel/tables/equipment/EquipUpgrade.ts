import { type ColumnsOf, curve, type Text, table } from '#bundles/excel/table';
import { lastSlotLevel, slotAttack } from '#bundles/excel/things/gear';

/** The cost of each slot level, and the attack the slot adds at that level. */
const equipUpgradeTable = table(
  'EquipUpgrade',
  curve(1, lastSlotLevel, (level) => ({
    _id: level,
    coinCost: 100 * level,
    itemCost: Math.min(4 * level - 3, 20 + Math.floor(level / 4)),
    attackValue: slotAttack(level),
  })),
);

export default equipUpgradeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipUpgrade: ColumnsOf<typeof equipUpgradeTable> & { price?: Text };
  }
}
