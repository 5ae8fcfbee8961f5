/*
 * Converts an `EquipmentDefault` row at construction into read-only numbers.
 */
import { JsonConfigName } from '#main/tables/equipment/JsonConfigName';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The default piece for one quality and slot. */
export class equipmentDefaultExcelData {
  readonly id: number;
  readonly quality: number;
  readonly equipPos: number;
  readonly basicAttack: number;

  constructor(row: TableRow) {
    const cells = new CellReader(JsonConfigName.EquipmentDefault, row);
    this.id = cells.int('_id');
    this.quality = cells.int('quality');
    // The slot is in the column `type`, as it is for `EquipmentExcelData`.
    this.equipPos = cells.int('type');
    // Parsed as a float, unlike the integer columns above, so a fraction is kept.
    this.basicAttack = cells.float('basicAttack');
  }
}
