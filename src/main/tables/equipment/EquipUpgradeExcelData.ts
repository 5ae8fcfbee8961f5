import { JsonConfigName } from '#main/tables/equipment/JsonConfigName';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** An upgrade level of an equipment slot. Levels belong to the slot, not to the equipped piece. */
export class EquipUpgradeExcelData {
  /** The level. */
  readonly id: number;
  readonly coinCost: number;
  /** Cost in the slot's own material. */
  readonly itemCost: number;
  /** Attack that the slot adds at this level. */
  readonly attack: number;

  constructor(row: TableRow) {
    const cells = new CellReader(JsonConfigName.EquipUpgrade, row);
    this.id = cells.int('_id');
    this.coinCost = cells.float('coinCost');
    this.itemCost = cells.float('itemCost');
    this.attack = cells.float('attackValue');
  }
}
